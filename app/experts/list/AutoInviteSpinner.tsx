import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import Animated from 'react-native-reanimated';
import { turning } from '../../ui/motion';
import { COLORS, PALETTE } from '../../ui/theme';

/** Turns while the server looks for experts by itself, and stays as it stands when that ends. */
export function AutoInviteSpinner({ isActive }: { isActive: boolean }) {
  const [run, setRun] = useState({ isActive, starts: 0 });
  if (run.isActive !== isActive) setRun({ isActive, starts: run.starts + (isActive ? 1 : 0) });
  return (
    <Animated.View
      // Each start begins upright.
      key={run.starts}
      style={{
        ...turning,
        animationDuration: 2000,
        animationPlayState: isActive ? 'running' : 'paused',
      }}
    >
      <Ionicons name="sync" size={15} color={isActive ? COLORS.skyBlue : PALETTE.gray[500]} />
    </Animated.View>
  );
}
