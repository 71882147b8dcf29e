/*
 * Frames a section of the client's page as a card with an icon and a heading above whatever
 * children it is given.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { BoldText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';

interface Props {
  title: string;
  /**
   * Taken from the icon set's own props, so a name that it lacks fails at type checking.
   */
  icon: ComponentProps<typeof Ionicons>['name'];
  children: ReactNode;
}

export const HubCard = ({ title, icon, children }: Props) => (
  <Card style={styles.card}>
    <View style={styles.head}>
      <Ionicons name={icon} size={20} color={COLORS.blueDark} />
      <BoldText size={16} accessibilityRole="header">
        {title}
      </BoldText>
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: SPACE.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
