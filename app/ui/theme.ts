import type { Insets, ViewStyle } from 'react-native';
import { PALETTE } from '../core/config/constants/colors';

export * from '../core/config/constants/colors';

/** Distances between things, in points. */
export const SPACE = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 } as const;

export const RADIUS = { sm: 5, md: 10, lg: 16, pill: 999 } as const;

/** The smallest side of anything that is pressed. */
export const TOUCH = 44;

/** As wide as a page is easily read. On a tablet, and on a phone on its side, the rest is its ground. */
export const COLUMN = { width: '100%', maxWidth: 640, alignSelf: 'center' } as const;

/** For a `Screen` over a picture or a backdrop. */
export const CLEAR = { backgroundColor: 'transparent' } as const;

/** Darkens what lies behind a dialog or sheet. */
export const BACKDROP = 'rgba(0, 0, 0, 0.4)';

export const SHADOW = {
  card: { boxShadow: '0 1px 4px rgba(17, 24, 39, 0.08)' },
  raised: { boxShadow: '0 4px 16px rgba(17, 24, 39, 0.16)' },
} satisfies Record<string, ViewStyle>;

/** A field that opens a choice: its text at the left, its sign at the right. */
export const CHOICE_FIELD = {
  minHeight: TOUCH,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: SPACE.sm,
  paddingHorizontal: SPACE.md,
  borderWidth: 1,
  borderColor: PALETTE.gray[300],
  borderRadius: RADIUS.md,
  backgroundColor: 'white',
} as const;

/** What is typed. The field's own frame or line shows the focus, and a browser's would double it. */
export const TYPED = {
  fontFamily: 'Poppins-Regular',
  color: 'black',
  outlineStyle: 'solid',
  outlineWidth: 0,
} as const;

/** What stands in an empty field: paler than what is typed, and dark enough to be read by everybody. */
export const HINT = PALETTE.gray[500];

/** Covers the parent. */
export const FILL = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

/** Widens the touch area of something drawn smaller than a finger needs. */
export function touchSlop(width: number, height = width): Insets {
  const x = Math.max(0, Math.ceil((TOUCH - width) / 2));
  const y = Math.max(0, Math.ceil((TOUCH - height) / 2));
  return { left: x, right: x, top: y, bottom: y };
}
