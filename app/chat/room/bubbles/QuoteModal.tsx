/*
 * Shows a quoted message in full in a card over a dimmed backdrop, with the author, the text and
 * the attachment. It holds no open or closed state: the overlay is visible for as long as the
 * parent renders it, and the backdrop, the close button and the overlay itself all report through
 * `onClose`. Opening a quoted picture calls `onClose` too, before the viewer appears. The
 * attachment is cut off from the hold action of the surrounding bubble, since context reaches
 * through the overlay.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { QuotedMessage } from '../../../core/store';
import { Backdrop, Overlay } from '../../../ui/Overlay';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText, ItalicText, Small } from '../../../ui/text';
import { BACKDROP, COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../../ui/theme';
import { attachmentOf } from '../../messageRules';
import { AttachmentTile } from './AttachmentTile';
import { BubbleHold } from './Opener';

/** The whole of a quoted message. */
export function QuoteModal({ parent, onClose }: { parent: QuotedMessage; onClose: () => void }) {
  // Worked out once because it decides two things: whether a tile is drawn and, together with the
  // text, whether the "No content available" line is needed.
  const attachment = attachmentOf(parent);
  return (
    <Overlay visible animationType="fade" onClose={onClose}>
      <View style={styles.centre}>
        <Backdrop color={BACKDROP} onPress={onClose} />
        <View style={styles.card}>
          <View style={styles.head}>
            <View style={styles.title}>
              <Small poppins size={11} color={PALETTE.gray[600]}>
                Quoted message
              </Small>
              <BoldText size={14}>{parent.user_name}</BoldText>
            </View>
            <ToolButton label="Close quoted message" onPress={onClose}>
              <Ionicons name="close" size={22} color={COLORS.textColorMid} />
            </ToolButton>
          </View>
          <ScrollView contentContainerStyle={styles.body}>
            {parent.content ? (
              <DefaultText selectable size={14}>
                {parent.content}
              </DefaultText>
            ) : null}
            {attachment ? (
              // It is opened out of a bubble, but is none.
              <BubbleHold.Provider value={undefined}>
                <AttachmentTile attachment={attachment} onOpen={onClose} />
              </BubbleHold.Provider>
            ) : null}
            {parent.content || attachment ? null : (
              <ItalicText size={14} color={PALETTE.gray[500]}>
                No content available
              </ItalicText>
            )}
          </ScrollView>
        </View>
      </View>
    </Overlay>
  );
}

/**
 * The card stops at 80% of the height and 420 in width. The head lies outside the scroll view, so
 * the close button stays in reach while a long quote scrolls.
 */
const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: SPACE.xl },
  card: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '80%',
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: SPACE.lg, paddingTop: SPACE.sm },
  title: { flex: 1 },
  body: { padding: SPACE.lg, paddingTop: SPACE.sm },
});
