/*
 * Takes a national phone number together with the country whose dial code goes with it. Text and
 * country are held here, and the owner can replace either by passing a new `value` or
 * `countryCode`, which is taken over during the render. Typing and choosing a country both report
 * number and dial code as a pair, and a choice reports the country's code as well. The two parts
 * are never joined here.
 */
import Feather from '@expo/vector-icons/Feather';
import { type ReactNode, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { latinDigits } from '../../core/numbers';
import { FieldLabel } from '../inputs/FieldLabel';
import { useFieldBox } from '../RevealingPage';
import { BoldText, DefaultText } from '../text';
import { COLORS, HINT, PALETTE, RADIUS, SPACE, TOUCH, TYPED } from '../theme';
import { CountryChooser } from './CountryChooser';
import { type CountryDial, countryDialList } from './countryDialList';
import type { TypedPhone } from './phoneNumber';

interface Props {
  /**
   * Taken over when it differs from the one passed before. An owner that keeps passing the same
   * value does not hold the field to it, and undefined leaves the text as it is.
   */
  value?: string;
  countryCode?: string;
  /**
   * Called for typing and for a choice of country, not for what the owner sets.
   */
  onChangeValue?: (phone: TypedPhone) => void;
  onChangeCountryCode?: (code: string) => void;
  onSubmitEditing?: () => void;
  placeholder?: string;
  /**
   * A plain string is drawn as a field label and also names the field for screen readers. Any
   * other node is drawn as it is, and the placeholder gives the name.
   */
  label?: ReactNode;
  variant?: 'card' | 'underline';
  disabled?: boolean;
  /** As `useCheck` gives it: the field is marked, and takes the focus at each refusal. */
  wrong?: number;
  /** The text field; `containerStyle` is the outer box's. */
  style?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The box round the country and the field. */
  rowStyle?: StyleProp<ViewStyle>;
}

/**
 * The match is exact, capitals included; a missing or unknown code gives undefined, and the caller
 * has to choose what then holds.
 */
export const countryOf = (code?: string): CountryDial | undefined =>
  countryDialList.find((country) => country.code === code);

/**
 * The country until another is given or chosen. The cast relies on the list having this entry,
 * since the render reads its fields without a check.
 */
const unitedStates = countryOf('US') as CountryDial;

/**
 * Counts characters, so blanks and brackets use it up too. It is applied in the change handler and
 * not as the field's `maxLength`, which would cut a pasted number before `fitted` could shorten
 * it.
 */
const MAX_LENGTH = 15;

/** A pasted number that is too long gives up its blanks and brackets, never its last digits. */
const fitted = (text: string) => (text.length > MAX_LENGTH ? text.replace(/[^+\d]/g, '') : text);

/** The last given input, and whether this is the first time that it is seen. */
function useNews<T>(input: T): boolean {
  // Wrapped in an object so that an input of undefined, once seen, differs from nothing seen yet.
  const [seen, setSeen] = useState<{ input: T }>();
  const isNew = !seen || seen.input !== input;
  // Setting state during a render makes React repeat it at once, before the children are drawn.
  // The second pass finds the input seen and returns false, which ends the repetition.
  if (isNew) setSeen({ input });
  return isNew;
}

/** A national number beside the dial code of its country. */
export function PhoneNumberInput({
  value,
  countryCode,
  onChangeValue,
  onChangeCountryCode,
  onSubmitEditing,
  placeholder = 'Phone number',
  label,
  variant = 'card',
  disabled = false,
  wrong,
  style,
  containerStyle,
  rowStyle,
}: Props) {
  const [text, setText] = useState(value ?? '');
  const [country, setCountry] = useState(unitedStates);
  const [isChoosing, setChoosing] = useState(false);
  const [isFocused, setFocused] = useState(false);
  const input = useRef<TextInputInstance>(null);
  const box = useFieldBox(input, isFocused, wrong);

  // What the owner sets takes the place of what is held, without being reported back.
  if (useNews(value) && value !== undefined && value !== null) setText(value);
  // An unknown or missing code keeps the present country and does not go back to the first one. If
  // somebody picks France while the owner still passes "US", that is no news, and France stays.
  // `useNews` comes first in both conditions because a hook has to run at every render.
  if (useNews(countryCode)) setCountry(countryOf(countryCode) ?? country);

  const isText = typeof label === 'string';
  const underline = variant === 'underline';
  return (
    <View ref={box} style={containerStyle}>
      {isText ? <FieldLabel active={isFocused}>{label}</FieldLabel> : label}
      <View
        style={[
          styles.row,
          underline ? styles.underline : styles.card,
          rowStyle,
          disabled && styles.disabled,
          isFocused && (underline ? styles.focusedLine : styles.focusedCard),
          wrong !== undefined && styles.wrong,
        ]}
      >
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`Country: ${country.name} ${country.dialCode}`}
          disabled={disabled}
          onPress={() => setChoosing(true)}
          style={[styles.country, underline ? styles.flush : styles.divider]}
        >
          <DefaultText size={18}>{country.flag}</DefaultText>
          <BoldText size={14}>{country.dialCode}</BoldText>
          <Feather name="chevron-down" size={16} color="black" />
        </Pressable>
        <TextInput
          ref={input}
          aria-invalid={wrong !== undefined}
          accessibilityLabel={(isText && label) || placeholder}
          value={text}
          editable={!disabled}
          onChangeText={(typed) => {
            // Digits of other scripts are turned first, since `\d` in `fitted` knows just 0 to 9
            // and would drop them. "(030) 1234 56789" has 16 characters and becomes
            // "030123456789", which has 12 and is taken.
            const next = fitted(latinDigits(typed));
            // What is still too long, such as 16 digits, is refused whole: `text` does not change,
            // so the field keeps its former content.
            if (disabled || next.length > MAX_LENGTH) return;
            setText(next);
            // Reports `next`, because `text` still holds the old content until the next render.
            onChangeValue?.({ value: next, dialCode: country.dialCode });
          }}
          onSubmitEditing={onSubmitEditing}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          keyboardType="number-pad"
          autoComplete="tel"
          placeholder={placeholder}
          placeholderTextColor={HINT}
          style={[styles.field, style]}
        />
      </View>
      {isChoosing && (
        <CountryChooser
          onClose={() => setChoosing(false)}
          handleSubmit={(next) => {
            setCountry(next);
            // The chooser does not close itself after a choice.
            setChoosing(false);
            // The number stays as typed and is reported again, for its dial code has changed. That
            // code comes from `next`, as `country` is still the former one here.
            onChangeValue?.({ value: text, dialCode: next.dialCode });
            onChangeCountryCode?.(next.code);
          }}
        />
      )}
    </View>
  );
}

/**
 * `wrong` names the bottom colour as well, because the underline styles set `borderBottomColor`,
 * which outweighs `borderColor`. In `focusedLine` the margin of -1 makes up for the line growing
 * from 1 to 2, so what follows does not move.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH },
  card: {
    minHeight: 48,
    marginTop: SPACE.xs,
    backgroundColor: 'white',
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
  },
  disabled: { opacity: 0.5 },
  focusedCard: { borderColor: COLORS.blueDark },
  wrong: { borderColor: PALETTE.red[600], borderBottomColor: PALETTE.red[600] },
  underline: { borderBottomWidth: 1, borderBottomColor: '#1113' },
  focusedLine: { borderBottomWidth: 2, marginBottom: -1, borderBottomColor: COLORS.blueDark },
  country: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: SPACE.md,
  },
  flush: { paddingLeft: 0 },
  divider: { borderRightWidth: 1, borderRightColor: PALETTE.gray[200] },
  field: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingHorizontal: SPACE.md,
    paddingVertical: 0,
    ...TYPED,
    fontSize: 15,
  },
});
