import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { BottomNav } from '../../ui/BottomNav';
import { CompactHeader } from '../../ui/CompactHeader';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { LightStatusBar } from '../../ui/LightStatusBar';
import { NoRows } from '../../ui/NoRows';
import { Screen } from '../../ui/Screen';
import { BarTitle } from '../../ui/TitleBar';
import { COLORS, SPACE } from '../../ui/theme';
import { useMediaBottomNav } from '../../ui/useMediaBottomNav';
import { MEDIA } from './look';

interface Props {
  title: string;
  /** The route whose tab is marked, and its parameters. */
  active?: string;
  activeParams?: object;
  /** The page scrolls as a whole, its title included. */
  scrolls?: boolean;
  children: ReactNode;
}

/** What every page of the library is drawn in: the way back, a title and the library's tabs. */
export function MediaScreen({ title, active, activeParams, scrolls = false, children }: Props) {
  const tabs = useMediaBottomNav();
  const content = (
    <>
      <CompactHeader iconColor="white" childStyle={styles.head}>
        <BarTitle size={18} color="white" style={styles.title}>
          {title}
        </BarTitle>
      </CompactHeader>
      {children}
    </>
  );
  return (
    <Screen style={styles.screen}>
      <LightStatusBar />
      {scrolls ? (
        <ScrollView style={styles.fill} contentContainerStyle={styles.end}>
          {content}
        </ScrollView>
      ) : (
        <View style={styles.fill}>{content}</View>
      )}
      <BottomNav
        tabs={tabs}
        active={active}
        activeParams={activeParams}
        bgColor={MEDIA.bar}
        activeColor={COLORS.skyBlue}
        inactiveColor="white"
      />
    </Screen>
  );
}

/** For `Loaded`, in place of what could not be loaded. */
export const failedOnDark = (error: Error, retry: () => void) => (
  <ErrorFallback isOnDark message={messageOf(error)} action={{ action: retry }} />
);

/** In place of a list without entries. */
export const NothingHere = ({ text = 'No media available' }: { text?: string }) => (
  <NoRows isOnDark text={text} />
);

const styles = StyleSheet.create({
  screen: { backgroundColor: MEDIA.page },
  fill: { flex: 1 },
  end: { paddingBottom: SPACE.xl },
  // As much at the right as the arrow takes at the left.
  head: { paddingRight: 48 },
  title: { textAlign: 'center' },
});
