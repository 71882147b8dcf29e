import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from './Card';
import { Screen } from './Screen';
import { Skeleton, Skeletons } from './Skeleton';
import { TitleBar } from './TitleBar';
import { COLORS, COLUMN, SPACE } from './theme';

interface Props {
  title: string;
  size?: number;
  /** Stands in the title bar. */
  choice?: ReactNode;
  children: ReactNode;
}

/** A screen under a white title bar. */
export const Page = ({ title, size, choice, children }: Props) => (
  <Screen style={styles.screen}>
    <TitleBar bgColor="white" title={title} size={size}>
      {choice}
    </TitleBar>
    <View style={styles.page}>
      <View style={styles.column}>{children}</View>
    </View>
  </Screen>
);

/** In place of a page of cards. */
export const SkeletonPage = () => (
  <Skeletons count={3} style={styles.waiting}>
    <Card style={styles.card}>
      <Skeleton style={styles.title} />
      <Skeleton style={styles.line} />
      <Skeleton style={styles.line} />
    </Card>
  </Skeletons>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  page: { flex: 1, backgroundColor: COLORS.screenBg },
  column: { flex: 1, ...COLUMN },
  waiting: { gap: SPACE.lg, padding: SPACE.lg },
  card: { gap: SPACE.md },
  title: { width: '50%', height: 20 },
  line: { height: 14 },
});
