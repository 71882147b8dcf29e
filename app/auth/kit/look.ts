import { StyleSheet } from 'react-native';
import { SHADES, SPACE } from '../../ui/theme';

export const PALE_BLUE = '#dbeafe';
export const SKY = '#eff6fe';
export const BLUE = '#1d5fd6';
/** Grey that stays readable on the light blue. */
export const GREY = '#4b5563';

/** The frame that all fields of the sign-in share. */
export const fieldStyles = StyleSheet.create({
  frame: {
    marginTop: 0,
    minHeight: 51,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 2,
    borderColor: SHADES.border,
    borderRadius: 15,
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
  focused: { borderColor: BLUE, backgroundColor: 'white' },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingHorizontal: SPACE.lg,
    paddingVertical: 0,
    fontFamily: 'Poppins-Regular',
    fontSize: 15,
    color: 'black',
    // The border shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
