import { useRef } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import { DefaultText } from '../../ui/text';
import { COLORS, HINT, PALETTE, SPACE, TYPED } from '../../ui/theme';
import { type EntryTexts, LIMITS } from './api';

interface Props {
  texts: EntryTexts;
  onChange: (change: Partial<EntryTexts>) => void;
  placeholders: EntryTexts;
  /** Stand over the fields. */
  labels?: EntryTexts;
  /** How many lines of content have room from the start. */
  lines: number;
  /** The keyboard rises at once. */
  startsTyping?: boolean;
  disabled?: boolean;
}

/** The title and the content of an entry. */
export function EntryFields({ texts, onChange, placeholders, labels, lines, ...rest }: Props) {
  const field = {
    editable: !rest.disabled,
    placeholderTextColor: HINT,
  };
  const content = useRef<TextInputInstance>(null);
  return (
    <View>
      {labels && <Label text={labels.title} />}
      <TextInput
        {...field}
        autoFocus={rest.startsTyping}
        value={texts.title}
        onChangeText={(title) => onChange({ title })}
        // The key for a new line leads on to the content.
        submitBehavior="submit"
        returnKeyType="next"
        onSubmitEditing={() => content.current?.focus()}
        maxLength={LIMITS.title}
        placeholder={placeholders.title}
        accessibilityLabel={labels?.title ?? placeholders.title}
        style={[styles.title, rest.disabled && styles.disabled]}
      />
      {labels && <Label text={labels.content} />}
      <TextInput
        {...field}
        ref={content}
        multiline
        // The page scrolls instead, and keeps the line that is written in sight.
        scrollEnabled={false}
        value={texts.content}
        onChangeText={(content) => onChange({ content })}
        maxLength={LIMITS.content}
        placeholder={placeholders.content}
        accessibilityLabel={labels?.content ?? placeholders.content}
        style={[styles.content, { minHeight: lines * LINE }, rest.disabled && styles.disabled]}
      />
    </View>
  );
}

/** Near the end of its room the content says how much is left. */
const NEAR = 200;

/** For the foot of the form, where it is in sight whatever line is written. */
export function RoomLeft({ content: { length } }: Pick<EntryTexts, 'content'>) {
  if (length <= LIMITS.content - NEAR) return null;
  const isFull = length >= LIMITS.content;
  return (
    <DefaultText size={12} color={PALETTE[isFull ? 'red' : 'gray'][600]} style={styles.room}>
      {`${length} / ${LIMITS.content}`}
    </DefaultText>
  );
}

const Label = ({ text }: { text: string }) => (
  <DefaultText size={13} color={PALETTE.gray[600]} style={styles.label}>
    {text}
  </DefaultText>
);

const LINE = 26;

const styles = StyleSheet.create({
  label: { marginTop: SPACE.md },
  title: {
    ...TYPED,
    minHeight: 52,
    paddingHorizontal: 0,
    paddingVertical: SPACE.sm,
    fontFamily: 'Poppins-Bold',
    fontSize: 20,
    color: COLORS.textColorDark,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
  },
  content: {
    ...TYPED,
    paddingHorizontal: 0,
    paddingVertical: SPACE.md,
    fontSize: 16,
    lineHeight: LINE,
    color: COLORS.textColorMid,
    textAlignVertical: 'top',
    // In a browser the field grows with its text only when asked to; phones do not know the name.
    ...({ fieldSizing: 'content' } as object),
  },
  disabled: { opacity: 0.5 },
  room: { alignSelf: 'flex-end', marginBottom: SPACE.xs },
});
