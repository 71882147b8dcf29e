import Feather from '@expo/vector-icons/Feather';
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { ListChanges } from '../../../core/http/saveOver';
import { FormButton } from '../../../ui/FormButton';
import { ModalLayout } from '../../../ui/ModalLayout';
import { Press } from '../../../ui/Press';
import { showSnackbar } from '../../../ui/snackbar';
import { DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, touchSlop } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useListChanges } from '../../../ui/useListChanges';
import { changeText } from '../changes';
import { customFieldOf } from '../editor/fields';
import { awaitedOf, refreshPrescription } from '../queries';
import { AddRow, SearchBox } from './SearchBox';
import { type FieldProps, useValueSearch, ValueList } from './ValueList';

const MOST = 10;

export interface Entered {
  changes: ListChanges<string>;
  /** Own words that stand in the search, and were not added. */
  typed: string;
}

interface Props extends FieldProps<string> {
  /** What was entered before it was closed by a slip. */
  entered?: Entered;
  /** Closed with something that nobody has sent. */
  onDropped: (entered: Entered) => void;
}

/** Edits a field that is one text: with values of the catalogue, or the expert's own words. */
export function CustomFieldModal(props: Props) {
  const { field, prescription_id, translation: texts, handle_close } = props;
  const { chosen, changes, toggle } = useListChanges(field.values, props.entered?.changes);
  const search = useValueSearch(props, { first: props.entered?.typed });
  const typed = search.text.trim();

  const isTyped = (name: string) => name.toLowerCase() === typed.toLowerCase();
  const isChosen = (name: string) =>
    chosen.some((value) => value.toLowerCase() === name.toLowerCase());
  // What stands in the search goes along, unless it only looks for what the catalogue calls otherwise.
  const found = search.pages.data?.pages.flatMap(({ rows }) => rows) ?? [];
  const named = found.find(({ name }) => isTyped(name))?.name;
  const isSearch = search.isAnswered && found.length > 0 && !named;
  const own = isSearch || isChosen(typed) ? '' : (named ?? typed);
  const hasChanged =
    own !== '' ||
    chosen.length !== field.values.length ||
    chosen.some((value) => !field.values.includes(value));

  // What stands in the search can mean something else once that is answered.
  const sent = useRef(changes);
  const save = useChange({
    lost: 'The prescription was not changed',
    mutationKey: awaitedOf(prescription_id),
    mutationFn: async () => {
      const name = customFieldOf(field);
      if (name) await changeText(prescription_id, name, sent.current);
    },
    onSuccess: handle_close,
    // All stays as it was chosen, and the button can be pressed again.
    onError: () => {},
    onSettled: () => void refreshPrescription(prescription_id),
  });

  const isFull = chosen.length >= MOST;
  const tellFull = () => showSnackbar(texts['cant-add-fields']);
  const handle_select = (name: string) => {
    if (isFull) return tellFull();
    if (!isChosen(name)) toggle(name);
    search.setText('');
  };
  const takeOut = (value: string) => {
    toggle(value);
    // It would go along all the same.
    if (isTyped(value)) search.setText('');
  };
  const submit = () => {
    if (own && isFull) return tellFull();
    sent.current = own ? new Map(changes).set(own, true) : changes;
    save.mutate();
  };
  const close = () => {
    handle_close();
    // What is on its way is offered again by itself if it fails.
    if (hasChanged && !save.isPending) props.onDropped({ changes, typed: own });
  };

  return (
    <ModalLayout modalVisible changeVisibility={close} heightInPercent={90}>
      <SearchBox
        placeholder={texts.search}
        text={search.text}
        onChangeText={search.setText}
        isSending={save.isPending}
      >
        {chosen.length > 0 && (
          <ScrollView style={styles.chosen} contentContainerStyle={styles.chips}>
            {chosen.map((value) => (
              <Press
                key={value}
                accessibilityLabel={`Remove ${value}`}
                hitSlop={touchSlop(100, 30)}
                onPress={() => takeOut(value)}
                style={styles.chip}
              >
                <DefaultText size={14} color={COLORS.blueDark} style={styles.value}>
                  {value}
                </DefaultText>
                <Feather name="x" size={14} color={COLORS.blueDark} />
              </Press>
            ))}
          </ScrollView>
        )}
        <ValueList
          search={search}
          isShown={({ name }) => !isChosen(name)}
          onPress={({ name }) => handle_select(name)}
          empty={
            typed && !isChosen(typed) ? (
              <AddRow label={`+ ${texts.add} "${typed}"`} onPress={() => handle_select(typed)} />
            ) : (
              'No values found'
            )
          }
        />
        <FormButton
          label={texts.submit}
          // What has failed and was put back may be stored all the same.
          disabled={!hasChanged && !save.isError}
          isBusy={save.isPending}
          onPress={submit}
          style={styles.submit}
        />
      </SearchBox>
    </ModalLayout>
  );
}

const styles = StyleSheet.create({
  // The list keeps most of the box when ten long values are chosen.
  chosen: { flexGrow: 0, flexShrink: 0, maxHeight: '35%' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm, paddingVertical: SPACE.sm },
  chip: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: RADIUS.lg,
    backgroundColor: PALETTE.blue[50],
  },
  value: { flexShrink: 1 },
  submit: { marginTop: SPACE.md },
});
