import { StyleSheet } from 'react-native';
import { SPACE } from '../../ui/theme';

/** The look of the small forms that lie over a group's profile. */
export const form = StyleSheet.create({
  box: { padding: SPACE.xl, gap: SPACE.md },
});
