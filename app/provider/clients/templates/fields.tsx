/*
 * The building blocks from which the fields of a template form are drawn: texts, dates, choices
 * and files. They hold no state of their own. Each shows what `form` has for its field and hands
 * `change` a function that makes the next form from the newest one, mostly by way of `answered`.
 * Files already stored and files just picked look alike through `FileRow`, but only the latter are
 * read here, from `uploadedFiles`.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { midnightUtc, storedDay } from '../../../core/dates/day';
import { text } from '../../../core/kinds';
import { pickDay } from '../../../ui/dates/pickDay';
import { FormButton } from '../../../ui/FormButton';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { Press } from '../../../ui/Press';
import { ToolButton } from '../../../ui/ToolButton';
import { DefaultText, Small } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { TemplateField } from '../ehrRecords';
import { answered, removeNewFile, type TemplateFormState } from './form';
import type { ChangeForm } from './useTemplateForm';

/**
 * `form` is for showing only. What is entered goes through `change`, which passes the newest form
 * to the function it is given.
 */
export interface FieldProps {
  field: TemplateField;
  form: TemplateFormState;
  change: ChangeForm;
}

/**
 * One string, for inputs that draw their label themselves: a required "Name" becomes "Name *".
 * `Caption` does the same as an element, where the mark can be red.
 */
export const captionOf = ({ label, required }: TemplateField) => `${label}${required ? ' *' : ''}`;

/** For a field that is more than one line to type in. */
export const Caption = ({ field, isRed }: { field: TemplateField; isRed?: boolean }) => (
  <Small poppins>
    {field.label}
    {field.required && (isRed ? <RedMark /> : ' *')}
  </Small>
);
export const RedMark = () => <Small color={PALETTE.red[600]}> *</Small>;

/** For a text of several lines: the page scrolls instead of the field. */
export const LINES = { boxed: true, scrollEnabled: false } as const;

/** What a field that takes a text is given. */
export const typed = ({ field, form, change }: FieldProps) => ({
  value: text(form.fieldValues[field.id]?.value),
  // Builds on `now`, not on the `form` that was drawn: of two changes before the next drawing, the
  // second would otherwise take back the first. `answered` replaces the field's whole entry, so
  // `value` is all that it holds afterwards.
  onChangeText: (value: string) => change((now) => answered(now, field, { value })),
});

/** What a date field is given for its picker. */
export const picked = ({ field, form, change }: FieldProps) =>
  pickDay({
    day: storedDay(text(form.fieldValues[field.id]?.value)),
    // The day goes into the form through `midnightUtc` and comes out of it through `storedDay`
    // above. The two belong together: another format here has to be one that `storedDay` can read.
    onPick: (day) => change((now) => answered(now, field, { value: midnightUtc(day) })),
  });

/** One option of several. */
export const ChoiceField = ({
  field,
  form,
  change,
  placeholder,
}: FieldProps & { placeholder?: string }) => (
  <InputDropMenu
    label={captionOf(field)}
    placeholder={placeholder}
    options={field.options.map(({ id, label }) => ({ label, value: String(id) }))}
    value={text(form.fieldValues[field.id]?.optionId?.[0])}
    onChange={(value) => {
      // The menu deals in strings, but an id may be a number. Looking the option up again gives
      // the id back in its own type: with the ids 4 and 7, the value "7" is stored as [7]. A value
      // that fits no option leaves an empty choice.
      const chosen = field.options.filter(({ id }) => String(id) === value);
      change((now) => answered(now, field, { optionId: chosen.map(({ id }) => id) }));
    }}
  />
);

/** Files under a heading, which goes with the last of them. */
export const FileGroup = ({ title, children }: { title: string; children: ReactNode[] }) =>
  children.length > 0 && (
    <View style={styles.group}>
      <DefaultText size={13} color={PALETTE.gray[600]}>
        {title}
      </DefaultText>
      {children}
    </View>
  );

interface FileRowProps {
  name: string;
  /** Under the name: what a press on it does. */
  hint?: string;
  /**
   * Left out where there is nothing to open. It is not passed on either once the file is gone.
   */
  onPress?: () => void;
  /** The server has deleted it. Its row stays, or the next bin would slide under the finger. */
  isGone?: boolean;
  removal: {
    /**
     * Goes before the file's name: "Remove" and "diary.pdf" make "Remove diary.pdf", which tells
     * the buttons of several rows apart.
     */
    label: string;
    icon: 'close' | 'delete-outline';
    isBusy?: boolean;
    onPress: () => void;
  };
}

/**
 * `isGone` outweighs the other props: it takes away the press and the removal button, strikes the
 * name through and shows "Deleted" in place of the hint.
 */
export const FileRow = ({ name, hint, onPress, isGone, removal }: FileRowProps) => (
  <View style={styles.file}>
    <Press onPress={isGone ? undefined : onPress} style={styles.name}>
      <MaterialIcons name="insert-drive-file" size={20} color={COLORS.blueDark} />
      <View style={styles.words}>
        <DefaultText
          size={14}
          numberOfLines={1}
          ellipsizeMode="middle"
          style={isGone && styles.gone}
        >
          {name}
        </DefaultText>
        {(hint || isGone) && (
          <Small poppins color={PALETTE.gray[500]}>
            {isGone ? 'Deleted' : hint}
          </Small>
        )}
      </View>
    </Press>
    {!isGone && (
      <ToolButton
        label={`${removal.label} ${name}`}
        isBusy={removal.isBusy}
        onPress={removal.onPress}
      >
        <MaterialIcons name={removal.icon} size={20} color={PALETTE.red[600]} />
      </ToolButton>
    )}
  </View>
);

/** What was picked and is still to be sent. */
export const NewFiles = ({
  field,
  form,
  change,
  title,
  mark = '',
}: FieldProps & { title: string; mark?: string }) => (
  <FileGroup title={title}>
    {(form.uploadedFiles[field.id] ?? []).map((file) => (
      <FileRow
        key={file.uri}
        name={`${file.name}${mark}`}
        removal={{
          label: 'Remove',
          icon: 'close',
          // `removeNewFile` compares objects, not names, so it needs the very `file` that lies in
          // the form; a copy of it would remove nothing. When the last one goes, the field's entry
          // leaves `uploadedFiles` altogether.
          onPress: () => change((now) => removeNewFile(now, field, file)),
        }}
      />
    ))}
  </FileGroup>
);

/**
 * Picks nothing itself; that is left to `onPress`.
 */
export const UploadButton = ({ onPress }: { onPress: () => void }) => (
  <FormButton
    isOutlined
    icon="attach"
    label="Upload File"
    onPress={onPress}
    style={styles.upload}
  />
);

/**
 * The row and the part that can be pressed have the same least height, so a name without a hint is
 * as easy to hit as one with it. `flex: 1` gives the name all the width that the removal button
 * leaves.
 */
const styles = StyleSheet.create({
  group: { gap: SPACE.xs },
  file: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: RADIUS.sm,
    backgroundColor: COLORS.lightGrey,
  },
  name: {
    flex: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingVertical: SPACE.xs,
    paddingLeft: SPACE.md,
  },
  words: { flex: 1 },
  gone: { textDecorationLine: 'line-through' },
  upload: { borderStyle: 'dashed' },
});
