import { Fragment, type ReactNode, useCallback, useState } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { Screen } from '../../ui/Screen';
import { BoldText } from '../../ui/text';
import { useRefetchOnFocus } from '../../ui/useRefetchOnFocus';

/** The day, as of the user's last return. */
function useToday(): string {
  const [today, setToday] = useState(() => new Date().toDateString());
  const look = useCallback(() => setToday(new Date().toDateString()), []);
  useRefetchOnFocus(look, look);
  return today;
}

/** The white page that the lists of chats share. */
export function ListScreen(props: {
  /** A text, or what stands in its place. */
  title: ReactNode;
  /** At the end of the title bar. */
  action?: ReactNode;
  children: ReactNode;
}) {
  const today = useToday();
  return (
    <Screen style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <DefaultHeader bgColor="white" iconColor="black">
        {typeof props.title === 'string' ? (
          <BoldText size={24} accessibilityRole="header" style={styles.title}>
            {props.title}
          </BoldText>
        ) : (
          props.title
        )}
        {props.action}
      </DefaultHeader>
      {/* The next morning "10:30" must read "yesterday at 10:30", though no chat has changed. */}
      <Fragment key={today}>{props.children}</Fragment>
    </Screen>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: 'white' }, title: { flex: 1 } });
