import { StyleSheet } from 'react-native';
import { SPACE } from '../ui/theme';

/** The look that the popups about health data share. */
export const popup = StyleSheet.create({
  box: {
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
  },
  badge: { marginBottom: SPACE.xs },
  title: { textAlign: 'center' },
});
