import { useRef } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { InputText } from '../../ui/inputs/InputText';
import { DefaultText } from '../../ui/text';
import { COLORS, HINT, PALETTE, SPACE } from '../../ui/theme';
import { type EntryTexts, LIMITS } from './api';

export interface FieldsProps {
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
  /** As `useCheck` gives it. */
  wrong: (field: keyof EntryTexts) => number | undefined;
}

/** The title and the content of an entry. */
export function EntryFields({ texts, onChange, placeholders, labels, ...rest }: FieldsProps) {
  const content = useRef<TextInputInstance>(null);
  const field = (name: keyof EntryTexts) => ({
    label: labels?.[name],
    accessibilityLabel: labels?.[name] ?? placeholders[name],
    placeholder: placeholders[name],
    value: texts[name],
    onChangeText: (text: string) => onChange({ [name]: text }),
    maxLength: LIMITS[name],
    editable: !rest.disabled,
    wrong: rest.wrong(name),
  });
  return (
    <View style={styles.fields}>
      <InputText
        {...field('title')}
        autoFocus={rest.startsTyping}
        // The key for a new line leads on to the content.
        submitBehavior="submit"
        returnKeyType="next"
        onSubmitEditing={() => content.current?.focus()}
        style={[styles.title, rest.disabled && styles.disabled]}
      />
      <InputText
        {...field('content')}
        ref={content}
        multiline
        // The page scrolls instead, and keeps the line that is written in sight.
        scrollEnabled={false}
        placeholderTextColor={rest.wrong('content') === undefined ? HINT : PALETTE.red[600]}
        style={[styles.content, { minHeight: rest.lines * LINE }, rest.disabled && styles.disabled]}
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

const LINE = 26;

const styles = StyleSheet.create({
  fields: { gap: SPACE.md },
  title: {
    minHeight: 52,
    paddingVertical: SPACE.sm,
    fontFamily: 'Poppins-Bold',
    fontSize: 20,
    color: COLORS.textColorDark,
  },
  content: {
    paddingTop: SPACE.sm,
    fontSize: 16,
    lineHeight: LINE,
    color: COLORS.textColorMid,
    textAlignVertical: 'top',
    // A page, and no field with a line beneath it.
    borderBottomWidth: 0,
    // In a browser the field grows with its text only when asked to; phones do not know the name.
    ...({ fieldSizing: 'content' } as object),
  },
  disabled: { opacity: 0.5 },
  room: { alignSelf: 'flex-end', marginBottom: SPACE.xs },
});
