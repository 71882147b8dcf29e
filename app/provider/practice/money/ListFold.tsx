import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Card } from '../../../ui/Card';
import { Fold } from '../../../ui/Fold';
import { SPACE } from '../../../ui/theme';

interface Props {
  head: ReactNode;
  children: ReactNode;
}

/** A list that unfolds. A long one scrolls by itself, so that what follows stays within reach. */
export const ListFold = ({ head, children }: Props) => (
  <Card style={styles.card}>
    <Fold head={head}>
      <ScrollView nestedScrollEnabled style={styles.list} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </Fold>
  </Card>
);

const styles = StyleSheet.create({
  card: { paddingVertical: SPACE.xs },
  list: { maxHeight: 400 },
  content: { paddingBottom: SPACE.sm },
});
