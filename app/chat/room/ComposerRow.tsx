import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Spinner } from '../../ui/loaders';
import { ToolButton } from '../../ui/ToolButton';
import { COLORS, HINT, PALETTE, SHADOW, SPACE, TYPED } from '../../ui/theme';

interface Props {
  text: string;
  onChangeText: (text: string) => void;
  placeholder?: string;
  isTooLong?: boolean;
  /** Opens and closes the choice of a file; without it, none can be sent. */
  attach?: { isOpen: boolean; onPress: () => void };
  /** In the field, after what is written. */
  end?: ReactNode;
  /** Beside the field: a `RoundButton`. */
  children?: ReactNode;
}

/** Where a message is written. */
export const ComposerRow = ({
  text,
  onChangeText,
  placeholder = 'Type a message',
  isTooLong,
  attach,
  end,
  children,
}: Props) => (
  <View style={styles.row}>
    <View style={[styles.field, !attach && styles.plain, end != null && styles.ended]}>
      {attach ? (
        <ToolButton
          label="Attach a file"
          aria-expanded={attach.isOpen}
          onPress={attach.onPress}
          style={styles.square}
        >
          <Ionicons name="attach" size={24} color={PALETTE.gray[500]} />
        </ToolButton>
      ) : null}
      <TextInput
        multiline
        value={text}
        onChangeText={onChangeText}
        placeholder={placeholder}
        placeholderTextColor={HINT}
        accessibilityLabel="Message"
        style={[styles.input, isTooLong && styles.tooLong]}
      />
      {end}
    </View>
    {children}
  </View>
);

interface RoundButtonProps {
  icon: keyof typeof Ionicons.glyphMap;
  label: string;
  onPress: () => void;
  /** Takes no press, and says that something runs. */
  isBusy?: boolean;
  /** Takes no press for now. */
  disabled?: boolean;
}
export const RoundButton = ({
  icon,
  isBusy = false,
  disabled = isBusy,
  ...button
}: RoundButtonProps) => (
  <ToolButton
    {...button}
    disabled={disabled}
    style={[styles.square, styles.round, disabled && styles.busy]}
  >
    {isBusy ? <Spinner size={20} isOnDark /> : <Ionicons name={icon} size={20} color="white" />}
  </ToolButton>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.sm },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingRight: SPACE.lg,
    borderRadius: 24,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  plain: { paddingLeft: SPACE.lg },
  ended: { paddingRight: SPACE.xs },
  square: { width: 48, height: 48 },
  input: {
    flex: 1,
    minHeight: 48,
    maxHeight: 140,
    paddingVertical: 13,
    ...TYPED,
    fontSize: 15,
    lineHeight: 22,
    color: COLORS.textColorDark,
    // In a browser the field grows with its text only when asked to; phones do not know the name.
    ...({ fieldSizing: 'content' } as object),
  },
  tooLong: { color: PALETTE.red[600] },
  round: { borderRadius: 24, backgroundColor: COLORS.blueDark, ...SHADOW.card },
  busy: { backgroundColor: PALETTE.gray[500] },
});
