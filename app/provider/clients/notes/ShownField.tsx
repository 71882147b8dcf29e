/*
 * Draws one field of a saved note for reading, in one of three shapes. A checkbox becomes a single
 * row with a ticked or empty square, an upload becomes a list of files that can be opened, and
 * anything else becomes a grey box with text. Stored values are of unknown form, so they pass
 * through tolerant readers before they are shown, and most gaps end in a plain N/A. A file's
 * address is asked for only when its row is pressed.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates/dates';
import { storedDay } from '../../../core/dates/day';
import { list, record, text } from '../../../core/kinds';
import { fileName } from '../../../core/links/fileName';
import { openAddress } from '../../../core/links/openAddress';
import { Disc } from '../../../ui/Disc';
import { Press } from '../../../ui/Press';
import { showFailure } from '../../../ui/snackbar';
import { BoldText, DefaultText, Small } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { getPresignedUrl, TemplateFieldType } from '../api';
import type { SubmittedNote } from '../ehrRecords';
import { RedMark } from '../templates/fields';
import type { FileInfo } from '../templates/form';
import { isTicked, storedFiles } from '../templates/stored';

type NoteField = SubmittedNote['fields'][number];

const NOTHING = 'N/A';

/**
 * Reads an option by its label alone. What cannot be read gives an empty string in labelOf, so
 * callers can fall back with ||.
 */
const labelled = record({ label: text });
const options = list(labelled);
const labelOf = (option: unknown) => labelled.read(option)?.label ?? '';

/** A kind of field that is newer than this app may hold an option, or several. */
const textOf = (value: unknown): string => {
  // Reads the members one by one, nested lists included, and drops the empty ones: [1, 'x', '']
  // becomes "1, x".
  if (Array.isArray(value)) return value.map(textOf).filter(Boolean).join(', ');
  // A single object is taken for an option and shown by its label, as String would give "[object
  // Object]". A missing value becomes empty, while 0 and false stay as "0" and "false".
  return typeof value === 'object' ? labelOf(value) : String(value ?? '');
};

/** What stands in the box of a field. */
function shownText({ type, value }: Pick<NoteField, 'type' | 'value'>): string {
  // Types without a case of their own, plain text among them, end in the default.
  switch (type) {
    case TemplateFieldType.Select:
      return labelOf(value) || NOTHING;
    case TemplateFieldType.MultiSelect: {
      // A value that is not a readable list counts as nothing chosen.
      const chosen = options.read(value) ?? [];
      if (chosen.length === 0) return NOTHING;
      // One bullet to a line: options labelled A and B give "• A" above "• B". Returning an empty
      // array from flatMap drops an option without a label, so that no bare bullet is left.
      return chosen.flatMap(({ label }) => (label ? `• ${label}` : [])).join('\n');
    }
    // Tries the formatted day first. If formatting gives an empty string, the text is shown as it
    // was stored, and N/A appears only when there is no text either.
    case TemplateFieldType.DateField: {
      const given = text(value);
      return formatDate(storedDay(given), 'MMM Do YYYY') || given || NOTHING;
    }
    default:
      return textOf(value) || NOTHING;
  }
}

/** A field of a saved note, with what was entered. */
export function ShownField({ field }: { field: NoteField }) {
  const { type, value, label, required } = field;
  const caption = (
    <BoldText size={14} style={styles.caption}>
      {label}
      {required && <RedMark />}
    </BoldText>
  );
  // Returns early because here the caption stands beside the square, not above a box. The row is
  // one accessible element, so a screen reader gives caption and state together.
  if (type === TemplateFieldType.Checkbox) {
    const ticked = isTicked(value);
    return (
      <View accessible accessibilityRole="checkbox" aria-checked={ticked} style={styles.tick}>
        <View style={[styles.square, ticked && styles.ticked]}>
          {ticked && <MaterialIcons name="check" size={14} color="white" />}
        </View>
        {caption}
      </View>
    );
  }
  return (
    <View style={styles.field}>
      {caption}
      {type === TemplateFieldType.FileUpload ? (
        <Files files={storedFiles(value)} />
      ) : (
        <View style={styles.box}>
          <DefaultText size={14} selectable>
            {shownText(field)}
          </DefaultText>
        </View>
      )}
    </View>
  );
}

/**
 * Keyed by the download address, or by the name for a file that has none.
 */
const Files = ({ files }: { files: FileInfo[] }) =>
  files.length > 0 ? (
    files.map((file) => <FileRow key={file.downloadUrl || file.name} file={file} />)
  ) : (
    <DefaultText size={14} color={PALETTE.gray[500]}>
      No files uploaded
    </DefaultText>
  );

/**
 * One row for a file. The name is passed through fileName for display, while the request uses the
 * stored downloadUrl.
 */
function FileRow({ file: { name: sent, size, downloadUrl } }: { file: FileInfo }) {
  const name = fileName(sent);
  // The presigned address is fetched on each press, not when the row is drawn, since such
  // addresses expire. There are two ways to fail: openAddress answering false means that the
  // device could not open the file, and a thrown error, as from the request, ends in onError.
  const opening = useChange({
    mutationFn: async () => {
      const isOpen = await openAddress(await getPresignedUrl(downloadUrl));
      if (!isOpen) showFailure('Cannot open this file');
    },
    onError: () => showFailure('Failed to open file'),
  });
  // A file without a downloadUrl keeps its row, but a press does nothing. The size is shown in
  // units of 1024 bytes, so 1536 reads "1.50 KB"; a size of 0 is left out.
  return (
    <Press
      accessibilityLabel={`Open ${name}`}
      isBusy={opening.isPending}
      onPress={() => downloadUrl && opening.mutate()}
      style={styles.file}
    >
      <Disc size={36} color={PALETTE.blue[50]}>
        <MaterialIcons name="insert-drive-file" size={18} color={COLORS.blueDark} />
      </Disc>
      <View style={styles.name}>
        <DefaultText size={14} numberOfLines={1}>
          {name}
        </DefaultText>
        {size > 0 && (
          <Small poppins color={PALETTE.gray[500]}>{`${(size / 1024).toFixed(2)} KB`}</Small>
        )}
      </View>
      <MaterialIcons name="file-download" size={20} color={COLORS.blueDark} />
    </Press>
  );
}

const styles = StyleSheet.create({
  caption: { flexShrink: 1 },
  field: { gap: SPACE.sm },
  tick: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  square: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.sm,
  },
  ticked: { borderColor: COLORS.blueDark, backgroundColor: COLORS.blueDark },
  box: { padding: SPACE.md, borderRadius: RADIUS.sm, backgroundColor: COLORS.lightGrey },
  file: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightGrey,
  },
  name: { flex: 1 },
});
