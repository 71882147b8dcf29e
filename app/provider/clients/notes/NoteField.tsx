/*
 * Turns one field of a note's template into the matching input, by the field's type. The answers
 * live in the form of the caller: inputs read theirs under the field's id, and write by handing
 * `change` a function from the present form to the next one. Files have a component of their own,
 * because stored files and newly picked ones are listed apart.
 */
import { StyleSheet, View } from 'react-native';
import { openDocuments } from '../../../core/files/filePickers';
import { fileName } from '../../../core/links/fileName';
import { InputDateTimePicker } from '../../../ui/inputs/InputDateTimePicker';
import { InputText } from '../../../ui/inputs/InputText';
import { showFailure } from '../../../ui/snackbar';
import { Tick } from '../../../ui/Tick';
import { SPACE } from '../../../ui/theme';
import { TemplateFieldType } from '../api';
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
  RedMark,
  typed,
  UploadButton,
} from '../templates/fields';
import { addFiles, answered, removeStoredFile, toggled } from '../templates/form';

/** One field of a session note. A kind that this app does not know takes a text. */
export function NoteField(props: FieldProps) {
  const { field, form, change } = props;
  // Undefined until the field has an answer, so each kind below needs its own reading of "nothing
  // yet".
  const answer = form.fieldValues[field.id];
  const caption = captionOf(field);
  switch (field.type) {
    case TemplateFieldType.TextArea:
      return <InputText {...LINES} label={caption} {...typed(props)} />;
    case TemplateFieldType.Select:
      return <ChoiceField {...props} />;
    case TemplateFieldType.MultiSelect: {
      // No answer counts as no ticks. The ids are compared as strings, so a stored '3' still ticks
      // the option 3.
      const chosen = answer?.optionId ?? [];
      return (
        <View>
          <Caption isRed field={field} />
          {field.options.map(({ id, label }) => (
            <Tick
              key={id}
              label={label}
              isTicked={chosen.some((one) => String(one) === String(id))}
              onPress={() =>
                change((now) => {
                  // Taken from `now`, not from `chosen`, which belongs to the last render: two
                  // quick presses on different options would otherwise lose the first.
                  const before = now.fieldValues[field.id]?.optionId ?? [];
                  return answered(now, field, { optionId: toggled(before, id) });
                })
              }
            />
          ))}
        </View>
      );
    }
    // Only a real `true` counts as ticked. An unanswered box is therefore off, and its first press
    // stores true; the next one stores false.
    case TemplateFieldType.Checkbox:
      return (
        <Tick
          label={field.label}
          mark={field.required && <RedMark />}
          isTicked={answer?.value === true}
          onPress={() =>
            change((now) =>
              answered(now, field, { value: now.fieldValues[field.id]?.value !== true }),
            )
          }
        />
      );
    case TemplateFieldType.DateField:
      return (
        <InputDateTimePicker
          label={field.label}
          mark={field.required && <RedMark />}
          pickerProps={picked(props)}
        />
      );
    case TemplateFieldType.FileUpload:
      return <NoteFiles {...props} />;
    default:
      return <InputText label={caption} {...typed(props)} />;
  }
}

/**
 * Stored files come from the field's answer and can be removed one at a time; `NewFiles` looks
 * after the picked ones.
 */
function NoteFiles({ field, form, change }: FieldProps) {
  const pick = async () => {
    try {
      const files = await openDocuments();
      // An empty pick leaves the form untouched. The files are added to the form as it is once the
      // picker has closed, so changes made in the meantime are kept.
      if (files.length > 0) change((now) => addFiles(now, field, files));
    } catch {
      // Reached when the picker fails; the form keeps what it had.
      showFailure('Failed to pick file');
    }
  };
  return (
    <View style={styles.column}>
      <Caption isRed field={field} />
      <FileGroup title="Existing Files:">
        {(form.fieldValues[field.id]?.fileInfo ?? []).map((file) => (
          <FileRow
            key={file.downloadUrl}
            name={fileName(file.name)}
            removal={{
              label: 'Remove',
              icon: 'close',
              // Works on the latest form, so removing several files in a row does not bring an
              // earlier one back.
              onPress: () => change((now) => removeStoredFile(now, field, file)),
            }}
          />
        ))}
      </FileGroup>
      <NewFiles field={field} form={form} change={change} title="New Files:" mark=" (new)" />
      <UploadButton onPress={pick} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: SPACE.sm },
});
