import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { ActivityIndicator, LayoutAnimation, StyleSheet, View } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { messageOf } from '../../core/http/errors';
import type { PickedFile } from '../../ui/filePickers';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { ToolButton } from '../../ui/ToolButton';
import { DefaultText, Small } from '../../ui/text';
import { RADIUS, SHADOW, SPACE, TOUCH } from '../../ui/theme';
import { toggleAnimation } from '../../ui/toggleAnimation';
import { fileSources } from '../fileSources';
import { AttachmentThumb } from './bubbles/AttachmentThumb';

interface Props {
  file: PickedFile | undefined;
  onFile: (file: PickedFile) => void;
  onClose: () => void;
  tools?: ReactNode;
}

/** Where a file comes from, and then the file that goes with the next message. */
export function AttachmentSheet({ file, onFile, onClose, tools }: Props) {
  const choose = async (pick: () => Promise<PickedFile | undefined>) => {
    try {
      const picked = await pick();
      if (!picked) return;
      LayoutAnimation.configureNext(toggleAnimation);
      onFile(picked);
    } catch (error) {
      showSnackbar(messageOf(error));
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
            <SheetTool key={tool.label} {...tool} onPress={() => void choose(pick)} />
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

interface ToolProps {
  icon: keyof typeof Ionicons.glyphMap;
  label: string;
  color: string;
  isBusy?: boolean;
  onPress: () => void;
}
export const SheetTool = ({ icon, label, color, isBusy = false, onPress }: ToolProps) => (
  <Press isBusy={isBusy} onPress={onPress} style={styles.tool}>
    <View style={[styles.disc, { backgroundColor: color }]}>
      {isBusy ? (
        <ActivityIndicator color="white" />
      ) : (
        <Ionicons name={icon} size={22} color="white" />
      )}
    </View>
    <Small poppins size={11} color={COLORS.textColorMid}>
      {label}
    </Small>
  </Press>
);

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
  tool: { minWidth: 64, alignItems: 'center', gap: SPACE.xs },
  disc: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  close: { position: 'absolute', top: 0, right: 0 },
});
