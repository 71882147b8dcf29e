import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SPACE, TOUCH } from '../../ui/theme';
import { DateLastCheck } from './info';

interface Props extends ComponentProps<typeof DateLastCheck> {
  /** Stands at the other side, or below where both do not fit: the choice of a unit. */
  children?: ReactNode;
}

/** The first row of a card with readings. */
export const LastCheckRow = ({ children, ...date }: Props) => (
  <View style={styles.row}>
    <DateLastCheck {...date} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
});
