import { Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { today } from '../../core/dates/day';
import { Screen } from '../../ui/Screen';
import { TitleBar } from '../../ui/TitleBar';
import { useClock } from '../../ui/useClock';
import { useScreensAhead } from '../../ui/useScreensAhead';

/** The white page that the lists of chats share. */
export function ListScreen(props: {
  /** A text, or what stands in its place. */
  title: ReactNode;
  /** At the end of the title bar. */
  action?: ReactNode;
  children: ReactNode;
}) {
  const day = useClock(today);
  useScreensAhead('ChatBox');
  return (
    <Screen style={styles.screen}>
      <TitleBar title={props.title} size={24}>
        {props.action}
      </TitleBar>
      {/* The next morning "10:30" must read "yesterday at 10:30", though no chat has changed. */}
      <Fragment key={day}>{props.children}</Fragment>
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
});
