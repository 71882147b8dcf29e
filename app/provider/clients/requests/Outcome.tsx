import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { BoldText } from '../../../ui/text';
import { PALETTE, SPACE, type TextColor, TOUCH } from '../../../ui/theme';

export interface SignProps {
  icon: ComponentProps<typeof Feather>['name'];
  label: string;
  color: TextColor;
}

const OUTCOMES: Record<string, SignProps | undefined> = {
  accepted: { icon: 'check-circle', label: 'Accepted', color: PALETTE.green[700] },
  rejected: { icon: 'x-circle', label: 'Rejected', color: PALETTE.gray[500] },
  missed: { icon: 'alert-circle', label: 'Missed', color: PALETTE.red[600] },
};

/** What has become of a request; nothing while it waits for an answer. */
export const outcomeOf = ({ status }: { status: string }) => OUTCOMES[status];

/** A word after its sign, in the middle of the place in which requests are answered. */
export const Sign = ({ icon, label, color }: SignProps) => (
  <View style={styles.sign}>
    <Feather name={icon} size={16} color={color} />
    <BoldText size={14} color={color}>
      {label}
    </BoldText>
  </View>
);

const styles = StyleSheet.create({
  sign: {
    flex: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
});
