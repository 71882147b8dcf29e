import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { BoldText } from '../../ui/text';

/** The way back, and what can be done with the page beside its name. */
export const JournalHeader = ({ children }: { children?: ReactNode }) => (
  <DefaultHeader bgColor="transparent" iconColor="black">
    <BoldText size={20} accessibilityRole="header" style={styles.title}>
      Journal
    </BoldText>
    {children}
  </DefaultHeader>
);

const styles = StyleSheet.create({ title: { flex: 1 } });
