import { StyleSheet } from 'react-native';
import { SPACE, TOUCH } from '../../ui/theme';

/** The look of the small forms that lie over a group's profile. */
export const form = StyleSheet.create({
  box: { padding: SPACE.xl, gap: SPACE.md },
  field: { minHeight: 36, fontSize: 15 },
  button: { width: '100%', height: TOUCH, margin: 0, marginTop: SPACE.sm },
});
