import { useIsFocused } from '@react-navigation/native';
import { useIsMutating, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { queryClient } from '../../../core/http/queryClient';
import { useParams } from '../../../core/navigation/useParams';
import type { Id } from '../../../core/store';
import { FormButton } from '../../../ui/FormButton';
import { KeyboardFoot } from '../../../ui/KeyboardFoot';
import { NotLoaded } from '../../../ui/Loaded';
import { BackDropLoader } from '../../../ui/loaders';
import { ModalLayout } from '../../../ui/ModalLayout';
import { Page } from '../../../ui/Page';
import { showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { useFreshData } from '../../../ui/useRefetchOnFocus';
import { useScreensAhead } from '../../../ui/useScreensAhead';
import { update_prescription } from '../api';
import { CustomFieldModal } from '../catalogue/CustomFieldModal';
import { FieldValueModal } from '../catalogue/FieldValueModal';
import { MedicineSearchModal } from '../catalogue/MedicineSearchModal';
import { issue } from '../changes';
import {
  awaitedOf,
  changesOf,
  editorQuery,
  LISTS,
  readInNewLanguage,
  refreshPrescription,
  signatureQuery,
} from '../queries';
import { Waiting } from '../Waiting';
import { EditorContent, type Opening } from './EditorContent';
import { missingIn } from './fields';
import { SignatureModal } from './SignatureModal';

/** So long after a form over the editor has closed, another press was most likely meant for the form. */
const SETTLE_MS = 2000;

/** An expert writes a prescription, in the language of the client. */
export function EditPrescription() {
  const { prescription_id } = useParams<'EditPrescription'>();
  return <Editor key={prescription_id} id={prescription_id} />;
}

function Editor({ id }: { id: Id }) {
  useScreensAhead('AddPrescriptionMedicine', 'PrescriptionMedicine', 'EditPrescriptionPatient');
  const leave = useLeave();
  const isOnTop = useIsFocused();
  const editor = useQuery(editorQuery(id));
  // Somebody may have changed it elsewhere, and what is issued must be what stands here.
  useFreshData(editor.refetch);
  const signature = useQuery(signatureQuery);
  const [opening, setOpening] = useState<Opening>();
  const [isSignatureOpen, setSignatureOpen] = useState(false);
  const isChanging = useIsMutating({ mutationKey: changesOf(id) }) > 0;
  const isAwaited = useIsMutating({ mutationKey: awaitedOf(id) }) > 0;

  // The button of such a form may stand in the place of the one that issues the prescription, and look the same.
  const isSending = isSignatureOpen || (isChanging && (!isOnTop || opening !== undefined));
  const [isSettled, setSettled] = useState(true);
  useEffect(() => {
    if (isSending) return setSettled(false);
    const timer = setTimeout(() => setSettled(true), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isSending]);

  const openSignature = () => {
    // Nobody who has signed long ago draws again because one answer got lost.
    if (signature.isError) void signature.refetch();
    setSignatureOpen(true);
  };
  const isUnsigned = signature.isSuccess && !signature.data.url;
  useEffect(() => {
    if (isUnsigned) setSignatureOpen(true);
  }, [isUnsigned]);

  const translate = useChange({
    mutationKey: awaitedOf(id),
    mutationFn: (language_code: string) => update_prescription(id, { language_code }),
    onSuccess: () => readInNewLanguage(id),
    // Only the answer may have got lost.
    onSettled: (_, error) => error && refreshPrescription(id),
  });
  const submit = useChange({
    final: 'Issuing the prescription…',
    mutationFn: async () => editor.data && issue(id, editor.data.prescription),
    onSuccess: () => leave(),
    onSettled: () => void queryClient.invalidateQueries({ queryKey: LISTS }),
  });

  // What was read before a change lacks it: a medicine that was just added would be added again. An
  // open box keeps what was chosen in it.
  if (!editor.data || (editor.isError && !opening)) {
    return (
      <Page title="">
        <NotLoaded query={editor} waiting={<Waiting />} />
      </Page>
    );
  }

  const { prescription, prescription_params, translation } = editor.data;
  const trySubmit = () => {
    const missing = missingIn(prescription);
    if (missing) showSnackbar(missing);
    else if (!signature.data?.url) openSignature();
    else submit.mutate();
  };
  const search = {
    service_id: prescription.service_id,
    country_code: prescription.patient.country_code,
    prescription_id: id,
    translation,
    // An answer may come when something else is open already.
    handle_close: () => setOpening((now) => (now === opening ? undefined : now)),
  };
  /** A tap beside the box happens easily, and must not cost an allergy unseen. */
  const offerBack = (dropped: Opening & { kind: 'text' }) =>
    showSnackbar(`Your changes to ${dropped.field.name} were not saved`, {
      action: { label: 'Undo', onPress: () => setOpening((now) => now ?? dropped) },
    });
  return (
    <View style={styles.fill}>
      <Page title={translation.prescription}>
        <EditorContent
          prescription={prescription}
          params={prescription_params}
          texts={translation}
          onOpen={setOpening}
          onLanguage={(code) => {
            if (code !== prescription.language_code) translate.mutate(code);
          }}
          onSignature={openSignature}
        />
        <KeyboardFoot>
          <FormButton
            label={translation.submit}
            isBusy={submit.isPending}
            disabled={isChanging || !isSettled}
            onPress={trySubmit}
          />
        </KeyboardFoot>
        {(editor.isFetching || (isAwaited && !opening)) && <BackDropLoader isPatient />}
      </Page>
      {opening?.kind === 'text' && (
        <CustomFieldModal
          {...search}
          field={opening.field}
          entered={opening.entered}
          onDropped={(entered) => offerBack({ ...opening, entered })}
          language_code={prescription.language_code}
        />
      )}
      {opening?.kind === 'values' && (
        <FieldValueModal
          {...search}
          field={opening.field}
          language_code={prescription.language_code}
        />
      )}
      {opening?.kind === 'medicine' && <MedicineSearchModal {...search} />}
      <ModalLayout
        // It would lie over the screen on which the signature is drawn, or over a box in which somebody types.
        modalVisible={isSignatureOpen && isOnTop && !opening}
        changeVisibility={setSignatureOpen}
      >
        <SignatureModal
          data={signature.data}
          since={signature.dataUpdatedAt}
          isLoading={signature.isLoading}
        />
      </ModalLayout>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
