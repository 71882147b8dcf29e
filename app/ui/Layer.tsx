import { type ComponentRef, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { focusInto, leaveField } from '../core/platform/focus';
import { OwnLayers, useCovering } from './layers';
import { FILL } from './theme';
import { useBackLayer, useOnOpenRoute } from './useBackLayer';
import { lastPressed, useOpening } from './useOwnTap';

interface Props extends Pick<ViewProps, 'style' | 'children'> {
  /** False while it leaves. */
  isOpen?: boolean;
  /** False leaves what it covers within a screen reader's reach. */
  isModal?: boolean;
  onClose?: () => void;
}

/**
 * Lies over the screen that it stands beside, and over earlier layers. The back key closes it, the focus
 * goes into it, and back. Stands beside the `Screen`, not in it, or what it covers is still read out.
 */
export function Layer({ isOpen = true, isModal = true, onClose, style, children }: Props) {
  // Beneath another route it must leave the back key to that one.
  const isOnTop = useOnOpenRoute();
  useBackLayer(isOpen && isOnTop ? onClose : undefined);
  const isCovered = useCovering(isOpen && isModal);
  useOpening(isOpen);
  const part = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => (isOpen ? focusInto(part.current, lastPressed()) : undefined), [isOpen]);
  useLayoutEffect(() => {
    if (isOpen) leaveField();
  }, [isOpen]);
  return (
    <View
      ref={part}
      // A browser gives the focus to nothing else that is no button.
      tabIndex={-1}
      accessibilityViewIsModal={isModal}
      aria-hidden={isCovered}
      onAccessibilityEscape={onClose}
      style={[styles.layer, style]}
    >
      <OwnLayers>{children}</OwnLayers>
    </View>
  );
}

const styles = StyleSheet.create({
  // Above the tab bar and other things that a screen lifts up.
  layer: { ...FILL, zIndex: 100, outlineWidth: 0 },
});
