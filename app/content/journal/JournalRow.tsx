import Feather from '@expo/vector-icons/Feather';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDraft } from '../../core/session/keptDrafts';
import { Press } from '../../ui/Press';
import { Tag } from '../../ui/Tag';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { EntryTexts, JournalEntry } from './api';
import { DateCard } from './DateCard';
import { journalDrafts } from './drafts';

interface RowProps {
  lead: ReactNode;
  texts: Partial<EntryTexts>;
  /** Not everything that was written has been saved. */
  isDraft: boolean;
  onPress: () => void;
  children?: ReactNode;
}

const Row = ({ lead, texts, isDraft, onPress, children }: RowProps) => (
  <View style={styles.row}>
    <Press isRow onPress={onPress} style={styles.main}>
      {lead}
      <View style={styles.texts}>
        {isDraft && <Tag label="Draft" hue="amber" style={styles.tag} />}
        {texts.title ? (
          <BoldText size={15} color={COLORS.textColorDark} numberOfLines={1}>
            {texts.title}
          </BoldText>
        ) : null}
        {texts.content ? (
          <DefaultText size={14} color={PALETTE.gray[600]} numberOfLines={2}>
            {/* Two full lines: the blank one after a short paragraph would leave a lonely "…". */}
            {texts.content.replace(/\s+/g, ' ')}
          </DefaultText>
        ) : null}
      </View>
    </Press>
    {children}
  </View>
);

interface EntryProps {
  entry: JournalEntry;
  /** The same functions for all rows, so that none is drawn again while others come into sight. */
  onOpen: (entry: JournalEntry) => void;
  onDelete: (entry: JournalEntry) => void;
}

/** One entry of the list. */
export const JournalRow = memo(function JournalRow({ entry, onOpen, onDelete }: EntryProps) {
  const draft = useDraft(journalDrafts, entry.id);
  const open = () => onOpen(entry);
  return (
    <Row
      lead={<DateCard date={entry.date} />}
      // What waits to be saved is seen to be there.
      texts={{ ...entry, ...draft }}
      isDraft={Boolean(draft)}
      onPress={open}
    >
      <View>
        <ToolButton label={`Read ${entry.title}`} onPress={open}>
          <Feather name="eye" size={19} color={COLORS.blueDark} />
        </ToolButton>
        <ToolButton label={`Delete ${entry.title}`} isFree onPress={() => onDelete(entry)}>
          <Feather name="trash-2" size={19} color={PALETTE.red[600]} />
        </ToolButton>
      </View>
    </Row>
  );
});

/** A page that somebody has begun to write. While they do, nothing else is drawn again. */
export function DraftRow({ name, onOpen }: { name: string; onOpen: () => void }) {
  const draft = useDraft(journalDrafts, name);
  if (!draft) return null;
  const pen = (
    <View style={styles.pen}>
      <Feather name="edit-3" size={22} color={PALETTE.amber[700]} />
    </View>
  );
  return <Row lead={pen} texts={draft} isDraft onPress={onOpen} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: SPACE.lg,
    paddingRight: SPACE.xs,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: PALETTE.gray[300],
  },
  main: {
    flex: 1,
    minHeight: 96,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.md,
    paddingRight: SPACE.sm,
  },
  texts: { flex: 1 },
  tag: { alignSelf: 'flex-start', marginBottom: SPACE.xs },
  pen: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: PALETTE.amber[50],
  },
});
