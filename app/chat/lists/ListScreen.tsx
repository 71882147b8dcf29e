import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { Screen } from '../../ui/Screen';
import { BoldText } from '../../ui/text';

/** The white page that the lists of chats share. */
export const ListScreen = (props: {
  /** A text, or what stands in its place. */
  title: ReactNode;
  /** At the end of the title bar. */
  action?: ReactNode;
  children: ReactNode;
}) => (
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
    {props.children}
  </Screen>
);

const styles = StyleSheet.create({ screen: { backgroundColor: 'white' }, title: { flex: 1 } });
