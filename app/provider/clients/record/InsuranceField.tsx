/*
 * Draws one field of an insurance template according to its type and writes the answers back into
 * the template form. Text, choices, ticks and dates go through `change`. Files take two ways:
 * newly picked ones join the form through `change`, while deleting a stored one goes to the server
 * at once and reaches the form through `follow` afterwards. The stored files are listed as they
 * were when the field appeared, so a deleted one keeps its row and is marked as gone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openExplorer, type PickedFile } from '../../../core/files/filePickers';
import { fileName } from '../../../core/links/fileName';
import { openAddress } from '../../../core/links/openAddress';
import { InputDateTimePicker } from '../../../ui/inputs/InputDateTimePicker';
import { InputText } from '../../../ui/inputs/InputText';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { Tick } from '../../../ui/Tick';
import { SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { getPresignedUrl, TemplateFieldType } from '../api';
import {
  Caption,
  ChoiceField,
  captionOf,
  type FieldProps,
  FileGroup,
  FileRow,
  LINES,
  NewFiles,
  picked,
  typed,
  UploadButton,
} from '../templates/fields';
import { addFiles, answered, type FileInfo, removeStoredFile } from '../templates/form';
import type { ChangeForm } from '../templates/useTemplateForm';
import { MultiSelectDropdown } from './MultiSelectDropdown';

interface Props extends FieldProps {
  /** For what the server has changed already. */
  follow: ChangeForm;
  /**
   * Has to reject when the deletion fails, since the file is taken out of the form as soon as this
   * resolves.
   */
  deleteFile: (file: FileInfo) => Promise<void>;
}

/** One field of an insurance record. */
export function InsuranceField(props: Props) {
  const { field, form, change } = props;
  const { placeholder } = field;
  // May be undefined while the field has no answer; the cases below then show no options chosen
  // and no tick.
  const answer = form.fieldValues[field.id];
  switch (field.type) {
    case TemplateFieldType.TextField:
      return <InputText label={captionOf(field)} placeholder={placeholder} {...typed(props)} />;
    case TemplateFieldType.TextArea:
      return (
        <InputText
          {...LINES}
          label={captionOf(field)}
          placeholder={placeholder}
          {...typed(props)}
        />
      );
    case TemplateFieldType.Select:
      return <ChoiceField {...props} placeholder={placeholder || 'Select'} />;
    case TemplateFieldType.MultiSelect:
      return (
        <View>
          <Caption field={field} />
          <MultiSelectDropdown
            field={field}
            selectedOptionIds={answer?.optionId ?? []}
            onChange={(optionId) => change((now) => answered(now, field, { optionId }))}
          />
        </View>
      );
    // The next state is worked out from `now`, not from the `answer` of this render, so it builds
    // on the form it is applied to. Exactly `true` counts as ticked: a missing value becomes
    // `true` on the first press and `false` on the second.
    case TemplateFieldType.Checkbox:
      return (
        <Tick
          label={captionOf(field)}
          isTicked={answer?.value === true}
          onPress={() =>
            change((now) =>
              answered(now, field, { value: now.fieldValues[field.id]?.value !== true }),
            )
          }
        />
      );
    case TemplateFieldType.DateField:
      return <InputDateTimePicker label={captionOf(field)} pickerProps={picked(props)} />;
    case TemplateFieldType.FileUpload:
      return <InsuranceFiles {...props} />;
    // A field of any other type is passed over without an error.
    default:
      return null;
  }
}

/**
 * Compared with the lower-cased end of the file name, so entries must be in lower case and without
 * a dot. The message in `pickFile` spells these kinds out by hand and has to be kept in step.
 */
const ALLOWED = ['pdf', 'xlsx', 'xls', 'csv', 'doc', 'docx', 'jpg', 'jpeg', 'png'];
const LIMIT_MB = 10;

/**
 * Resolves to undefined when no file was picked, which is no error, and throws for a kind that is
 * not allowed, so that the change running it fails with this message.
 */
async function pickFile(): Promise<PickedFile | undefined> {
  const file = await openExplorer({ limit: LIMIT_MB });
  // `Scan.PDF` gives `pdf` and passes. A name without a dot is taken whole, so `report` is looked
  // up as it stands and refused.
  const extension = file?.name.split('.').at(-1)?.toLowerCase() ?? '';
  if (!file || ALLOWED.includes(extension)) return file;
  throw new Error(`Allowed file types: PDF, Excel, CSV, Word, JPG, PNG (Max: ${LIMIT_MB}MB)`);
}

function InsuranceFiles({ field, form, change, follow, deleteFile }: Props) {
  const stored = form.fieldValues[field.id]?.fileInfo ?? [];
  // `useState` keeps the first list and ignores later ones, so the form has to be filled before
  // this mounts. Rows come from this copy and are looked up in the live `stored` by identity: an
  // update of the form must keep the same objects for the files that remain, or they would appear
  // as gone.
  const [listed] = useState(stored);
  const picking = useChange({
    mutationFn: pickFile,
    // When nothing was picked `file` is undefined, and the `&&` leaves the form untouched.
    onSuccess: (file) => file && change((now) => addFiles(now, field, [file])),
  });
  return (
    <View style={styles.column}>
      <Caption field={field} />
      <FileGroup title="Existing Files">
        {listed.map((file) => (
          <StoredFile
            key={file.downloadUrl || file.name}
            file={file}
            isGone={!stored.includes(file)}
            onDelete={async () => {
              // The server comes first: if the deletion rejects, `follow` is not reached and the
              // file stays in the form.
              await deleteFile(file);
              follow((now) => removeStoredFile(now, field, file));
            }}
          />
        ))}
      </FileGroup>
      <UploadButton onPress={picking.mutate} />
      <NewFiles field={field} form={form} change={change} title="New Files" />
    </View>
  );
}

interface StoredFileProps {
  file: FileInfo;
  /**
   * True once the file has left the form while its row is still drawn.
   */
  isGone: boolean;
  /**
   * Its promise drives the busy state of the delete button and decides whether success is
   * announced.
   */
  onDelete: () => Promise<void>;
}

function StoredFile({ file, isGone, onDelete }: StoredFileProps) {
  const opening = useChange({
    mutationFn: async () => {
      // The address is asked for anew at each press. A false answer from `openAddress` is turned
      // into an error so that it ends in the same message as a failed request; the error needs no
      // text, as `onError` does not read it.
      if (!(await openAddress(await getPresignedUrl(file.downloadUrl)))) throw new Error();
    },
    onError: () => showFailure('Error opening file'),
  });
  const deleting = useChange({
    mutationFn: onDelete,
    onSuccess: () => showSnackbar('File deleted successfully'),
  });
  return (
    <FileRow
      name={fileName(file.name)}
      hint="Click to view"
      isGone={isGone}
      onPress={opening.mutate}
      removal={{
        label: 'Delete',
        icon: 'delete-outline',
        isBusy: deleting.isPending,
        onPress: deleting.mutate,
      }}
    />
  );
}

const styles = StyleSheet.create({
  column: { gap: SPACE.sm },
});
