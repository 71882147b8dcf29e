/*
 * Lays out the actions for one client as a grid of round buttons, four to a row, inside a titled
 * card. `useHubActions` decides which actions there are and what each does; this code only draws
 * them and shows a spinner in place of the icon while one is busy. The list does not scroll by
 * itself.
 */
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { Disc } from '../../../ui/Disc';
import { Press } from '../../../ui/Press';
import { DefaultText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';
import type { ClientProfile } from './api';
import { HubCard } from './HubCard';
import { padToFillRows } from './padToFillRows';
import { type HubAction, useHubActions } from './useHubActions';

interface Props {
  client: { user_id: number; service_id?: number };
  profile?: ClientProfile;
}

/** All that the expert can do for the client. */
export function ActionGrid({ client, profile }: Props) {
  const actions = useHubActions(client, profile);
  // Comes after the hook, which has to run on every render. Without it a card with a title and
  // nothing below would appear.
  if (actions.length === 0) return null;
  return (
    <HubCard title="Actions" icon="bar-chart-outline">
      <FlatList
        scrollEnabled={false}
        numColumns={4}
        data={padToFillRows(actions, 4)}
        keyExtractor={(_, place) => String(place)}
        renderItem={({ item }) =>
          'empty' in item ? <View style={styles.cell} /> : <Action {...item} />
        }
        ItemSeparatorComponent={Gap}
        style={styles.grid}
      />
    </HubCard>
  );
}

const Action = ({ title, icon, isBusy, onPress }: HubAction) => (
  <Press accessibilityLabel={title} isBusy={isBusy} onPress={onPress} style={styles.cell}>
    <Disc size={56} color={COLORS.lightGrey}>
      {isBusy ? <ActivityIndicator color="black" /> : icon}
    </Disc>
    <DefaultText size={11} numberOfLines={2} style={styles.title}>
      {title}
    </DefaultText>
  </Press>
);

const Gap = () => <View style={styles.gap} />;

/**
 * Cells share a row by `flex: 1`, which is why the data is padded: of six actions, the last two
 * would otherwise take half the width each instead of a quarter.
 */
const styles = StyleSheet.create({
  // On a small phone the longest word needs the card’s margin, too.
  grid: { marginHorizontal: -SPACE.md },
  cell: { flex: 1, alignItems: 'center', gap: SPACE.xs },
  gap: { height: SPACE.lg },
  title: { textAlign: 'center' },
});
