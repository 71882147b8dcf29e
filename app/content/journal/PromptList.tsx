/*
 * Sorts the given prompts into categories with groupPrompts and draws each group as a block of
 * rows under its name. Pressing a row hands that prompt's title to onUse, and the cross calls
 * onClose. The list holds no state of its own, so whoever shows it also decides when it goes away,
 * including after a prompt was used.
 */
import Feather from '@expo/vector-icons/Feather';
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import type { JournalSuggestion } from './api';
import { groupPrompts } from './prompts';

interface Props {
  prompts: JournalSuggestion[];
  onClose: () => void;
  /**
   * Gets the title in full, even where it is longer than LIMITS.title. Cutting it to fit is left
   * to the receiver.
   */
  onUse: (prompt: string) => void;
}

/** All prompts at once, in place of the form. */
export function PromptList({ prompts, onClose, onUse }: Props) {
  // Grouping builds new arrays, so it runs again only when another prompts array comes in; one
  // changed in place would go unnoticed. Titles A (Mood), B (no category), C (Mood) give Mood with
  // A and C, then a group with B and no heading.
  const groups = useMemo(() => groupPrompts(prompts), [prompts]);
  return (
    <View style={styles.fill}>
      <ToolButton label="Close" onPress={onClose} style={styles.close}>
        <Feather name="x" size={24} color="black" />
      </ToolButton>
      <ScrollView contentContainerStyle={styles.list}>
        {groups.map(({ name, titles }) => (
          <View key={name}>
            {name !== '' && (
              <BoldText
                size={16}
                color={COLORS.textColorDark}
                accessibilityRole="header"
                style={styles.name}
              >
                {name}
              </BoldText>
            )}
            {titles.map((title, i) => (
              <Press
                // biome-ignore lint/suspicious/noArrayIndexKey: the same prompt may stand there twice
                key={i}
                isRow
                accessibilityLabel={title}
                onPress={() => onUse(title)}
                style={styles.prompt}
              >
                <DefaultText size={15} color={COLORS.textColorMid} style={styles.fill}>
                  {title}
                </DefaultText>
                <Feather name="check-circle" size={20} color={PALETTE.amber[700]} />
              </Press>
            ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * A prompt has a least height but no fixed one, so a long title can wrap and its row grows.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  close: { alignSelf: 'flex-end', marginRight: SPACE.xs },
  list: { paddingHorizontal: SPACE.lg, paddingBottom: SPACE.xl },
  name: { marginTop: SPACE.md, marginBottom: SPACE.xs },
  prompt: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.md,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.lightGrey,
  },
});
