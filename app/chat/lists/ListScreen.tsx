import { Fragment, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { today } from '../../core/dates/day';
import { Screen } from '../../ui/Screen';
import { TitleBar } from '../../ui/TitleBar';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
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
      <TitleBar title={props.title} bgColor="white">
        {props.action}
      </TitleBar>
      {/* The next morning "10:30" must read "yesterday at 10:30", though no chat has changed. */}
      <Fragment key={day}>{props.children}</Fragment>
    </Screen>
  );
}

/** In place of a list's rows. */
export const NoRows = ({ text }: { text: string }) => (
  <DefaultText size={15} color={COLORS.textColorLight} style={styles.none}>
    {text}
  </DefaultText>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  none: { padding: SPACE.xxl, textAlign: 'center' },
});
