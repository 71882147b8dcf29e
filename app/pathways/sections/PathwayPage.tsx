import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Screen } from '../../ui/Screen';
import { COLORS, COLUMN, SPACE } from '../../ui/theme';
import type { failureOf } from './failureOf';

interface Props {
  header: ReactNode;
  /** Takes the place of all blocks. */
  failure?: ReturnType<typeof failureOf>;
  children: ReactNode;
  foot?: ReactNode;
}

/** The frame of the pathway screens: blocks beneath a header, in one column. */
export const PathwayPage = ({ header, failure, children, foot }: Props) => (
  <Screen style={styles.screen}>
    <StatusBar barStyle="dark-content" />
    {header}
    {failure ? (
      <ErrorFallback message={messageOf(failure.error)} action={{ action: failure.retry }} />
    ) : (
      <ScrollView style={styles.fill} contentContainerStyle={styles.column}>
        {children}
      </ScrollView>
    )}
    {foot}
  </Screen>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  fill: { flex: 1 },
  column: { ...COLUMN, flexGrow: 1, gap: SPACE.lg, padding: SPACE.lg, paddingTop: SPACE.sm },
});
