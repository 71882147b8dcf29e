import { StyleSheet } from 'react-native';
import { RADIUS, SPACE } from '../ui/theme';

/** The look that the popups about health data share. */
export const popup = StyleSheet.create({
  box: {
    width: '90%',
    maxWidth: 440,
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.xl,
    borderRadius: RADIUS.lg,
  },
  badge: { marginBottom: SPACE.xs },
  title: { textAlign: 'center' },
});
