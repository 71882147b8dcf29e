/*
 * Shows either the buttons for picking a file or the file already picked, depending on `file`. A
 * press runs that source's `pick`, and the result goes to the parent through `onFile`. The sheet
 * keeps no state: it changes only once the parent passes the file back in.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import type { PickedFile } from '../../core/files/filePickers';
import { messageOf } from '../../core/http/errors';
import { DiscButton } from '../../ui/Disc';
import { showFailure } from '../../ui/snackbar';
import { ToolButton } from '../../ui/ToolButton';
import { DefaultText } from '../../ui/text';
import { COLORS, RADIUS, SHADOW, SPACE, TOUCH } from '../../ui/theme';
import { toggleAnimation } from '../../ui/toggleAnimation';
import { fileSources } from '../fileSources';
import { AttachmentThumb } from './bubbles/AttachmentThumb';

interface Props {
  file: PickedFile | undefined;
  onFile: (file: PickedFile) => void;
  /**
   * One button serves both states, so the parent has to tell removing the file from closing the
   * sheet.
   */
  onClose: () => void;
  tools?: ReactNode;
}

/** Where a file comes from, and then the file that goes with the next message. */
export function AttachmentSheet({ file, onFile, onClose, tools }: Props) {
  const choose = async (pick: () => Promise<PickedFile | undefined>) => {
    try {
      const picked = await pick();
      // Without a picked file the sheet stays as it is, with no message.
      if (!picked) return;
      // This animates the next layout change, so it must come before `onFile` causes one.
      LayoutAnimation.configureNext(toggleAnimation);
      onFile(picked);
    } catch (error) {
      // Catches a failed pick and also an error thrown by `onFile` itself.
      showFailure(messageOf(error));
    }
  };
  return (
    <View style={styles.sheet}>
      {file ? (
        <>
          <AttachmentThumb attachment={{ type: file.type, url: file.uri }} size={50} />
          <DefaultText size={13} numberOfLines={2} style={styles.name}>
            {file.name}
          </DefaultText>
        </>
      ) : (
        <View style={styles.tools}>
          {fileSources.map(({ pick, ...tool }) => (
            <DiscButton key={tool.label} {...tool} onPress={() => void choose(pick)} />
          ))}
          {tools}
        </View>
      )}
      <ToolButton
        label={file ? 'Remove the file' : 'Close attachments'}
        onPress={onClose}
        style={styles.close}
      >
        <Ionicons name="close" size={18} color={COLORS.textColorMid} />
      </ToolButton>
    </View>
  );
}

/**
 * The close button lies over the corner, outside the row's flow; the wider right padding keeps the
 * content from running under it.
 */
const styles = StyleSheet.create({
  sheet: {
    minHeight: 74,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    marginBottom: SPACE.sm,
    padding: SPACE.md,
    paddingRight: TOUCH,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  name: { flex: 1 },
  tools: { flex: 1, flexDirection: 'row', justifyContent: 'space-evenly' },
  close: { position: 'absolute', top: 0, right: 0 },
});
