import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from './Card';
import { Ground, Screen } from './Screen';
import { Skeleton, Skeletons } from './Skeleton';
import { TitleBar, type TitleBarProps } from './TitleBar';
import { COLORS, COLUMN, SPACE } from './theme';

interface Props extends Pick<TitleBarProps, 'title' | 'size' | 'handleGoBack'> {
  /** Stands in the title bar. */
  choice?: ReactNode;
  /** The page is white like its bar, and not the grey that cards stand out from. */
  isWhite?: boolean;
  /** The content fills a tablet's whole width, or keeps to the column by itself, as `TopTabs` does. */
  isWide?: boolean;
  children?: ReactNode;
}

/** A screen under a white title bar: the frame of most screens. */
export const Page = ({ choice, isWhite, isWide, children, ...bar }: Props) => {
  const backgroundColor = isWhite ? 'white' : COLORS.screenBg;
  return (
    <Screen>
      <TitleBar {...bar}>{choice}</TitleBar>
      <View style={[styles.page, { backgroundColor }]}>
        <Ground.Provider value={backgroundColor}>
          {isWide ? children : <View style={styles.column}>{children}</View>}
        </Ground.Provider>
      </View>
    </Screen>
  );
};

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
  page: { flex: 1 },
  column: { flex: 1, ...COLUMN },
  waiting: { gap: SPACE.lg, padding: SPACE.lg },
  card: { gap: SPACE.md },
  title: { width: '50%', height: 20 },
  line: { height: 14 },
});
