import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';

interface Props {
  title: string;
  size?: number;
  /** A choice for the whole screen, at the end of the bar. */
  children?: ReactNode;
}

/** The name of a screen of the practice, with the way back. */
export const TitleBar = ({ title, size = 20, children }: Props) => (
  <DefaultHeader bgColor="white" iconColor="black" childStyle={styles.bar}>
    <BoldText size={size} accessibilityRole="header" style={styles.title}>
      {title}
    </BoldText>
    {children}
  </DefaultHeader>
);

const styles = StyleSheet.create({
  bar: { gap: SPACE.md },
  title: { flex: 1 },
});
