/*
 * Opens an overlay with a backdrop and a titled, scrolling panel on the right. A tap beside the
 * panel and the overlay's own wish to close both end in onClose. The panel does not close itself:
 * the owner has to turn isOpen off.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop, Overlay } from '../../../ui/Overlay';
import { BoldText } from '../../../ui/text';
import { BACKDROP, SPACE } from '../../../ui/theme';

interface Props {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  background?: string;
  children: ReactNode;
}

/** Lies over the right of the screen, and leaves some of it free for the tap that closes. */
export function SidePanel({ isOpen, onClose, ...panel }: Props) {
  return (
    <Overlay visible={isOpen} onClose={onClose} animationType="fade">
      <Backdrop color={BACKDROP} onPress={onClose} />
      <Panel {...panel} />
    </Overlay>
  );
}

function Panel({ title, background = 'white', children }: Omit<Props, 'isOpen' | 'onClose'>) {
  const { top, bottom, right } = useSafeAreaInsets();
  // The insets are padding on the scrolled content, so the background still reaches the screen's
  // edges. The left side needs none, as it does not lie at the edge.
  const edges = {
    paddingTop: top + SPACE.xl,
    paddingBottom: bottom + SPACE.xl,
    paddingRight: right + SPACE.lg,
  };
  return (
    <View style={[styles.panel, { backgroundColor: background }]}>
      <ScrollView contentContainerStyle={[styles.content, edges]}>
        <BoldText size={18} accessibilityRole="header">
          {title}
        </BoldText>
        {children}
      </ScrollView>
    </View>
  );
}

/**
 * On a screen 400 wide the panel takes 312 and leaves 88 free for the tap. From about 462 on, the
 * limit of 360 holds and the free part grows.
 */
const styles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, right: 0, bottom: 0, width: '78%', maxWidth: 360 },
  content: { gap: SPACE.lg, paddingLeft: SPACE.lg },
});
