import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DefaultHeader, type DefaultHeaderProps } from '../ui/DefaultHeader';
import { BoldText } from '../ui/text';

interface Props extends Pick<DefaultHeaderProps, 'handleGoBack'> {
  title: string;
  /** Smaller where one screen leads to the next. */
  size?: number;
  /** What can be done with the whole screen, beside its name. */
  children?: ReactNode;
}

/** The name of a screen about plans and orders, with the way back. */
export const TitleBar = ({ title, size = 24, handleGoBack, children }: Props) => (
  <DefaultHeader bgColor="transparent" iconColor="black" handleGoBack={handleGoBack}>
    <BoldText size={size} accessibilityRole="header" style={styles.title}>
      {title}
    </BoldText>
    {children}
  </DefaultHeader>
);

const styles = StyleSheet.create({ title: { flexShrink: 1 } });
