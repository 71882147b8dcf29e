import { StyleSheet } from 'react-native';
import { PALETTE, SPACE, TYPED } from '../../ui/theme';

export const SKY = '#eff6fe';

/** The frame that the large buttons of the sign-in share. */
export const buttonFrame = {
  minHeight: 52,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: SPACE.sm,
  paddingHorizontal: SPACE.lg,
  borderRadius: 15,
} as const;

/** The frame that all fields of the sign-in share. */
export const fieldStyles = StyleSheet.create({
  frame: {
    marginTop: 0,
    minHeight: 51,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 2,
    borderColor: PALETTE.gray[300],
    borderRadius: 15,
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
  focused: { borderColor: PALETTE.blue[700], backgroundColor: 'white' },
  wrong: { borderColor: PALETTE.red[600] },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingHorizontal: SPACE.lg,
    paddingVertical: 0,
    ...TYPED,
    fontSize: 15,
  },
});
