import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Page } from '../../ui/Page';
import { COLUMN, SPACE } from '../../ui/theme';
import type { failureOf } from './failureOf';

interface Props {
  title: string;
  /** The service that it is about. */
  choice: ReactNode;
  /** Takes the place of all blocks. */
  failure?: ReturnType<typeof failureOf>;
  children: ReactNode;
  foot?: ReactNode;
}

/** The frame of the pathway screens: blocks in one column, over a bar that is as wide as the screen. */
export const PathwayPage = ({ failure, children, foot, ...bar }: Props) => (
  <Page isWide {...bar}>
    {failure ? (
      <ErrorFallback message={messageOf(failure.error)} action={{ action: failure.retry }} />
    ) : (
      <ScrollView style={styles.fill} contentContainerStyle={styles.column}>
        {children}
      </ScrollView>
    )}
    {foot}
  </Page>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { ...COLUMN, flexGrow: 1, gap: SPACE.lg, padding: SPACE.lg },
});
