/*
 * Renders one question of the preference form in one of three shapes: a locked answer with its
 * reason, a button that opens a searchable panel, or rows that are all in view. The locked shape
 * wins over the other two. No answer is stored here: a press goes up through `onChange`, and the
 * parent hands the new value back in the props. The words for the current answer are worked out
 * once for the locked and the drop-down shape, while the rows mark each option instead.
 */
import Feather from '@expo/vector-icons/Feather';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { SearchField } from '../../ui/selects/SearchField';
import { NothingFound, SearchPanel } from '../../ui/selects/SearchPanel';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { CHOICE_FIELD, COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import type { PreferenceField, Value } from '../records';
import { type Answer, findOptions, hasValue, isChosen, textOf } from './answers';
import type { FormTexts } from './texts';

interface Props {
  field: PreferenceField;
  /** What the service calls its experts. */
  displayName: string;
  /**
   * May hold nothing usable even when the question has been dealt with, so it has to be read
   * together with `filled`.
   */
  value: Answer | undefined;
  /** The question has an answer, which may be no preference. */
  filled: boolean;
  /** Null stands for no preference. */
  onChange: (value: Value | null) => void;
  /**
   * Has no effect while `disabled` is set, because that is tested first.
   */
  showDropDown: boolean;
  disabled: boolean;
  disabledMessage: string;
  translation: FormTexts;
}

/** One question. */
export function FormField(props: Props) {
  const { field, displayName, value, filled, translation: t } = props;
  const { name, label, options } = field;
  // The key is built from the field's name, so a field called Gender looks up `formFieldGender`.
  // The name is data, so the compiler can't check the key; hence the cast. A missing or empty text
  // falls back to the label, then to the name. Further down only the first lower-case "expert" in
  // the result gives way to `displayName`.
  const question = (t as Record<string, string>)[`formField${name}`] || label || name;
  // Chosen texts are joined in the order of the options, not of the presses: with options A, B and
  // C, pressing C and then A gives "A, C". A value that matches no option adds nothing. Without a
  // value, `filled` tells a deliberate "no preference" from an open question, which gets the
  // prompt.
  const answer = hasValue(value)
    ? options
        .filter((option) => isChosen(option, value))
        .map(textOf)
        .join(', ')
    : filled
      ? t.noPreference
      : `${t.selectA} ${label || name}`;
  return (
    <>
      <BoldText size={17} accessibilityRole="header" style={styles.centred}>
        {question.replace('expert', displayName)}
      </BoldText>
      {props.disabled ? (
        <View>
          <View style={[styles.field, styles.locked]}>
            <DefaultText size={15} color={PALETTE.gray[500]} style={styles.words}>
              {answer}
            </DefaultText>
            <Feather name="lock" size={18} color={PALETTE.gray[500]} />
          </View>
          <Small poppins color={PALETTE.gray[500]} style={styles.note}>
            {props.disabledMessage}
          </Small>
        </View>
      ) : props.showDropDown ? (
        <DropDown {...props} answer={answer} />
      ) : (
        <OptionRows {...props} />
      )}
    </>
  );
}

function OptionRows({ field, value, filled, onChange, translation: t }: Props) {
  // Every type other than "multiple" counts as a single choice, which also brings the extra row
  // for no preference.
  const isSingle = field.type !== 'multiple';
  return (
    <View style={styles.rows}>
      {field.options.map((option) => {
        // In a single choice a press on the chosen row sends null, so it becomes "no preference"
        // and not an open question. In a multiple choice the bare option value is sent whether the
        // row is on or off; the list of choices is not put together here.
        const isOn = isChosen(option, value);
        return (
          <Row
            key={String(option.value)}
            text={textOf(option)}
            isChosen={isOn}
            isSingle={isSingle}
            onPress={() => onChange(isSingle && isOn ? null : option.value)}
          />
        );
      })}
      {isSingle && (
        <Row
          text={t.noPreference}
          isChosen={filled && !hasValue(value)}
          isSingle
          onPress={() => onChange(null)}
        />
      )}
    </View>
  );
}

interface RowProps {
  text: string;
  isChosen: boolean;
  isSingle: boolean;
  onPress: () => void;
}

/**
 * `isSingle` changes only the role told to screen readers. The look is the same for both, and the
 * chosen style comes last so that its border colour overrides the grey one.
 */
const Row = ({ text, isChosen, isSingle, onPress }: RowProps) => (
  <Press
    accessibilityRole={isSingle ? 'radio' : 'checkbox'}
    accessibilityLabel={text}
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.row, isChosen && styles.chosen]}
  >
    <DefaultText
      size={15}
      color={isChosen ? COLORS.blueDark : COLORS.textColorMid}
      style={styles.words}
    >
      {text}
    </DefaultText>
    {isChosen && <Feather name="check" size={18} color={COLORS.blueDark} />}
  </Press>
);

/** For what has too many options to show them all. */
function DropDown({ field, value, answer, onChange, translation: t }: Props & { answer: string }) {
  const [isOpen, setOpen] = useState(false);
  // Kept here and not cleared on closing, so a reopened panel still shows the list narrowed by the
  // last search.
  const [search, setSearch] = useState('');
  // Each choice ends the visit to the panel, whether it is an option or no preference.
  const choose = (next: Value | null) => {
    setOpen(false);
    onChange(next);
  };
  // The button reads out the current answer as its label, as there is no other text on it. In the
  // panel, null can be chosen only where the field isn't required, and that row stands above the
  // search, so typing never hides it.
  return (
    <>
      <Press
        accessibilityRole="combobox"
        accessibilityLabel={answer}
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
        style={styles.field}
      >
        <DefaultText size={15} style={styles.words}>
          {answer}
        </DefaultText>
        <Feather name="chevron-down" size={20} color="black" />
      </Press>
      <SearchPanel visible={isOpen} onClose={() => setOpen(false)} height={0.9}>
        {!field.required && (
          <Press isRow onPress={() => choose(null)} style={styles.option}>
            <DefaultText size={15}>{t.noPreference}</DefaultText>
          </Press>
        )}
        <SearchField placeholder={t.searchHere} value={search} onChangeText={setSearch} />
        <FlatList
          data={findOptions(field.options, search)}
          keyExtractor={(option) => String(option.value)}
          renderItem={({ item }) => {
            // Pressing the option already chosen sends its value again, not null as the rows of a
            // single choice do.
            const isOn = isChosen(item, value);
            return (
              <Press
                isRow
                aria-selected={isOn}
                onPress={() => choose(item.value)}
                style={styles.option}
              >
                <DefaultText size={15} color={isOn ? COLORS.blueDark : undefined}>
                  {textOf(item)}
                </DefaultText>
              </Press>
            );
          }}
          ListEmptyComponent={NothingFound}
        />
      </SearchPanel>
    </>
  );
}

/**
 * Heights are minimums, so large letters can stretch a field or a row. `words` takes the free
 * width, which keeps the icon at the far edge.
 */
const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  field: { ...CHOICE_FIELD, minHeight: 48 },
  locked: { backgroundColor: COLORS.lightGrey },
  note: { marginTop: SPACE.sm },
  words: { flex: 1 },
  rows: { gap: SPACE.sm },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
  },
  chosen: { borderColor: COLORS.blueDark, backgroundColor: PALETTE.blue[50] },
  option: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
  },
});
