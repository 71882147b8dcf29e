import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';

/** A title with a choice at its end, which may take half of the bar. */
export const TitleBar = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <StatusBar barStyle="dark-content" />
    <DefaultHeader bgColor="transparent" iconColor="black" childStyle={styles.bar}>
      <BoldText size={24} numberOfLines={1} accessibilityRole="header" style={styles.title}>
        {title}
      </BoldText>
      {children}
    </DefaultHeader>
  </>
);

const styles = StyleSheet.create({
  bar: { gap: SPACE.md },
  title: { flex: 1 },
});
