import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { Spinner } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';

interface Props {
  title: ReactNode;
  children: ReactNode;
}

/** While a whole page waits. */
export const PageSpinner = () => <Spinner size={45} style={styles.spinner} />;

/** A screen with results, under its white bar. */
export const Page = ({ title, children }: Props) => (
  <Screen style={styles.screen}>
    <StatusBar barStyle="dark-content" />
    <DefaultHeader bgColor="white" iconColor="black">
      {typeof title === 'string' ? (
        <BoldText size={20} accessibilityRole="header" style={styles.title}>
          {title}
        </BoldText>
      ) : (
        title
      )}
    </DefaultHeader>
    {children}
  </Screen>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  // A long one takes two lines.
  title: { flexShrink: 1, paddingVertical: SPACE.sm, lineHeight: 26 },
  spinner: { flex: 1 },
});
