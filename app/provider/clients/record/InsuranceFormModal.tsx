/*
 * Shows the modal form for a new insurance record or a stored one, told apart by `entryId`. A
 * stored record is loaded first, because it settles which template, country and language apply,
 * and the template is asked for after that. `useTemplateForm` then holds the answers, starting
 * from what `blank` builds, and saves them through the store made by `insuranceOf`. Saving and
 * deleting a file both invalidate the client's list of insurances, so that it catches up.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { queryClient } from '../../../core/http/queryClient';
import { ButtonPair } from '../../../ui/ButtonPair';
import { NotLoaded } from '../../../ui/Loaded';
import { ModalLayout } from '../../../ui/ModalLayout';
import { NoRows } from '../../../ui/NoRows';
import { SkeletonPage } from '../../../ui/Page';
import { showSnackbar } from '../../../ui/snackbar';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { getInsuranceRecord } from '../api';
import { answersOf, formOf } from '../templates/form';
import { processInsuranceRecord } from '../templates/stored';
import { useOpened } from '../templates/useOpened';
import { useTemplate } from '../templates/useTemplate';
import { openingOf, useTemplateForm } from '../templates/useTemplateForm';
import { InsuranceField } from './InsuranceField';
import { deleteFile, insuranceOf, recordKey } from './insuranceStore';
import { insuranceQuery } from './queries';

interface Props {
  onClose: () => void;
  clientId: number;
  /** What was chosen for a new record. A stored one has a template, a country and a language of its own. */
  templateId?: number;
  /**
   * For a stored record this and the language serve only where the record names none of its own.
   */
  countryShortCode: string;
  languageCode: string;
  /** The stored record that is changed. */
  entryId?: number;
}

/** A new insurance record, or a stored one to be changed. */
export function InsuranceFormModal({ onClose, clientId, entryId, ...chosen }: Props) {
  const queryKey = recordKey(clientId, entryId);
  // The last argument is true just for a stored record, as a new one has no id to ask the server
  // for.
  const { opened, query } = useOpened(
    queryKey,
    () => getInsuranceRecord(clientId, entryId ?? 0),
    entryId !== undefined,
  );
  // `||` and not `??`, so a template id of 0 or an empty code falls back too. With 0 in the stored
  // record and 7 chosen, the form uses template 7.
  const templateId = opened?.template_id || chosen.templateId;
  const country = opened?.country_code || chosen.countryShortCode;
  const language = opened?.language_code || chosen.languageCode;
  // A new record is ready at once, a stored one when its data are there. Until then `useTemplate`
  // gets no id, since the one at hand might not be the record's own.
  const isReady = entryId === undefined || opened !== undefined;
  const template = useTemplate(isReady ? templateId : undefined, country, language);

  // Callers drop the promise with `void`, so neither the message nor the closing waits for the
  // list to load again.
  const refreshList = () => queryClient.invalidateQueries(insuranceQuery(clientId));
  // A function, because the opening is built anew once a stored record has come and the template,
  // country and language taken from it may differ. The 0 fills the place of a template not yet
  // known; `submit` does not save before the template is loaded.
  const blank = () =>
    openingOf(
      insuranceOf({
        template_id: templateId ?? 0,
        client_id: clientId,
        country_short_code: country,
        language_code: language,
      }),
      formOf(processInsuranceRecord(opened)),
      entryId,
    );
  // The list is refreshed and the message shown either way, but the modal closes only if `isAll`
  // is true.
  const record = useTemplateForm(blank, 'The insurance was not saved', (isAll) => {
    void refreshList();
    showSnackbar(`Insurance ${entryId ? 'updated' : 'saved'} successfully`);
    if (isAll) onClose();
  });
  // Once: nothing that loads later touches what is typed.
  const [isFilled, setFilled] = useState(isReady);
  // Setting state while rendering makes React start over before it draws the children, so the
  // fields do not mount with the empty form. The file field relies on this, as it keeps the first
  // list it sees. If the record was ready on the first render, `isFilled` starts as true and this
  // is skipped.
  if (isReady && !isFilled) {
    setFilled(true);
    record.setOpening(blank());
  }

  // The missing template is reported before the missing answers. `showSnackbar` is returned merely
  // to leave early; its result is not used.
  const submit = () => {
    if (!template.data) return showSnackbar('Please select a template, country, and language');
    if (answersOf(record.opening.form).length === 0) {
      return showSnackbar('Please fill at least one field');
    }
    record.save();
  };

  // Copied before sorting, because `sort` works in place and would reorder the array held by the
  // query. The result is undefined without a template, whereas a template without fields gives an
  // empty array, which is truthy and leads to "No fields available".
  const fields =
    template.data && [...template.data.fields].sort((a, b) => a.display_order - b.display_order);
  // The middle has three states: the fields, a notice when everything is ready but no template was
  // chosen, or the waiting and error view of the query that is due, the record's first and the
  // template's after it.
  return (
    <ModalLayout
      modalVisible
      changeVisibility={onClose}
      isHeld={record.isUnsaved}
      heightInPercent={90}
    >
      <View style={styles.box}>
        <View style={styles.header}>
          <BoldText size={18} accessibilityRole="header" style={styles.fill}>
            {entryId ? 'Edit Insurance' : 'Add Insurance'}
          </BoldText>
          <ToolButton label="Close" onPress={onClose}>
            <MaterialIcons name="close" size={24} color={COLORS.textColorDark} />
          </ToolButton>
        </View>
        {fields ? (
          <KeyboardAwareScrollView
            bottomOffset={SPACE.xl}
            keyboardDismissMode="on-drag"
            contentContainerStyle={styles.content}
          >
            <BoldText size={16}>{template.data?.name}</BoldText>
            {fields.map((field) => (
              <InsuranceField
                key={field.id}
                field={field}
                form={record.opening.form}
                change={record.change}
                follow={record.follow}
                deleteFile={async (file) => {
                  // Awaited before anything else: a rejection skips both refreshes and passes on
                  // to the field, which then leaves its form alone.
                  await deleteFile(clientId, entryId ?? 0, field.id, file);
                  // The cached record may still list the file, so it is marked as out of date
                  // along with the list. Neither refresh is awaited, and the row is not held up by
                  // them.
                  void queryClient.invalidateQueries({ queryKey });
                  void refreshList();
                }}
              />
            ))}
            {fields.length === 0 && <NoRows text="No fields available" />}
          </KeyboardAwareScrollView>
        ) : (
          <View style={styles.fill}>
            {isReady && !templateId ? (
              <NoRows text="No template selected" />
            ) : (
              <NotLoaded query={isReady ? template : query} waiting={<SkeletonPage />} />
            )}
          </View>
        )}
        <View style={styles.footer}>
          <ButtonPair
            no={{ label: 'Cancel', onPress: onClose }}
            yes={{
              label: entryId ? 'Update' : 'Submit',
              isBusy: record.isSaving,
              disabled: !isReady,
              onPress: submit,
            }}
          />
        </View>
      </View>
    </ModalLayout>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  box: { flex: 1, overflow: 'hidden', borderRadius: RADIUS.lg, backgroundColor: 'white' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: SPACE.lg,
    paddingVertical: SPACE.xs,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
  },
  content: { gap: SPACE.xl, padding: SPACE.lg },
  footer: {
    alignItems: 'center',
    padding: SPACE.md,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
});
