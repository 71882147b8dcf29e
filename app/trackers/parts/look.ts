import { COLORS } from '../../ui/theme';

/** What is wrong, or on an empty stomach. */
export const RED = '#DA1E2E';

/** The two palettes of the trackers; only sleep is dark. */
export const lookOf = (darkMode = false) =>
  darkMode
    ? {
        screen: '#01224A',
        card: COLORS.navyBlue,
        text: COLORS.lightText,
        action: COLORS.skyBlue,
        skeleton: '#01224A',
      }
    : {
        screen: COLORS.screenBg,
        card: 'white',
        text: 'black',
        action: COLORS.blueDark,
        skeleton: '#ECF0F6',
      };
