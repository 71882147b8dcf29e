import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Card } from '../../../ui/Card';
import { SPACE } from '../../../ui/theme';

/** The white card of a tab. Its foot follows the content, and stays in sight when that is long. */
export function TabCard({ children, foot }: { children: ReactNode; foot?: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.tab, { paddingBottom: Math.max(SPACE.lg, bottom) }]}>
      <Card style={styles.card}>
        <ScrollView style={styles.list} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        {foot && <View style={styles.foot}>{foot}</View>}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, padding: SPACE.lg },
  card: { flexShrink: 1, padding: 0 },
  // As high as its content, as long as there is room.
  list: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.xs },
  foot: { padding: SPACE.lg, paddingTop: SPACE.sm },
});
