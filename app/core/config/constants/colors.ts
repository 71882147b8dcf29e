/** Too pale to be read, as words or with white words on it: for signs, lines and what is filled. */
export type SignColor = string & { readonly isForSigns: true };
/** What words may have, and a ground that words stand on. */
export type TextColor = string & { readonly isForSigns?: never };
const forSigns = (color: string) => color as SignColor;

/** The colours that the app names itself. */
export const COLORS = {
  blueLight: forSigns('#3996fb'),
  blueDark: '#2954a1',
  textWBlueBack: '#9fbbd5',
  lightGrey: '#f3f4f6',
  textColorLight: forSigns('#9ca3af'),
  textColorMid: '#1f2937',
  textColorDark: '#111827',
  royalBlue: '#0F67FE',
  skyBlue: '#00C0FF',
  grey: '#C9C9C9',
  screenBg: '#F2F5F9',
  lightText: '#E5E7EB',
  grayText: forSigns('#9CA3AF'),
  lightBg: '#F9FAFB',
  cyanBlue: '#00C0FF',
  navyBlue: '#043570',
  /** Marks what belongs to self-care. */
  accentOrange: '#FF9734',
} as const;

const SHADES = [50, 100, 200, 300, 400, 500, 600, 700, 800, 900] as const;

/** A hue's shades, from light to dark. */
function shades(hex: string) {
  const all = hex.split(' ');
  return Object.fromEntries(SHADES.map((shade, i) => [shade, `#${all[i]}`])) as Record<
    (typeof SHADES)[number],
    TextColor
  >;
}

/**
 * All other colours, by hue and shade. Gray leaves out what `COLORS` names, so that a colour has one
 * name: 50 is `lightBg`, 100 `lightGrey`, 400 `textColorLight`, 800 `textColorMid`, 900
 * `textColorDark`. From 500 on, gray and slate can be read on every light ground, and red from 600 on.
 */
export const PALETTE = {
  gray: {
    200: '#e5e7eb',
    300: '#d1d5db',
    500: '#666d7a',
    600: '#4b5563',
    700: '#374151',
  } as Record<200 | 300 | 500 | 600 | 700, TextColor>,
  slate: shades('f8fafc f1f5f9 e2e8f0 cbd5e1 94a3b8 5f6e85 475569 334155 1e293b 0f172a'),
  zinc: shades('fafafa f4f4f5 e4e4e7 d4d4d8 a1a1aa 71717a 52525b 3f3f46 27272a 18181b'),
  red: shades('fef2f2 fee2e2 fecaca fca5a5 f87171 ef4444 d42020 b91c1c 991b1b 7f1d1d'),
  orange: shades('fff7ed ffedd5 fed7aa fdba74 fb923c f97316 ea580c c2410c 9a3412 7c2d12'),
  amber: shades('fffbeb fef3c7 fde68a fcd34d fbbf24 f59e0b d97706 b45309 92400e 78350f'),
  yellow: shades('fefce8 fef9c3 fef08a fde047 facc15 eab308 ca8a04 a16207 854d0e 713f12'),
  lime: shades('f7fee7 ecfccb d9f99d bef264 a3e635 84cc16 65a30d 4d7c0f 3f6212 365314'),
  green: shades('f0fdf4 dcfce7 bbf7d0 86efac 4ade80 22c55e 16a34a 15803d 166534 14532d'),
  emerald: shades('ecfdf5 d1fae5 a7f3d0 6ee7b7 34d399 10b981 059669 047857 065f46 064e3b'),
  teal: shades('f0fdfa ccfbf1 99f6e4 5eead4 2dd4bf 14b8a6 0d9488 0f766e 115e59 134e4a'),
  cyan: shades('ecfeff cffafe a5f3fc 67e8f9 22d3ee 06b6d4 0891b2 0e7490 155e75 164e63'),
  sky: shades('f0f9ff e0f2fe bae6fd 7dd3fc 38bdf8 0ea5e9 0284c7 0369a1 075985 0c4a6e'),
  blue: shades('eff6ff dbeafe bfdbfe 93c5fd 60a5fa 3b82f6 2563eb 1d4ed8 1e40af 1e3a8a'),
  indigo: shades('eef2ff e0e7ff c7d2fe a5b4fc 818cf8 6366f1 4f46e5 4338ca 3730a3 312e81'),
  violet: shades('f5f3ff ede9fe ddd6fe c4b5fd a78bfa 8b5cf6 7c3aed 6d28d9 5b21b6 4c1d95'),
  purple: shades('faf5ff f3e8ff e9d5ff d8b4fe c084fc a855f7 9333ea 7e22ce 6b21a8 581c87'),
  fuchsia: shades('fdf4ff fae8ff f5d0fe f0abfc e879f9 d946ef c026d3 a21caf 86198f 701a75'),
  pink: shades('fdf2f8 fce7f3 fbcfe8 f9a8d4 f472b6 ec4899 db2777 be185d 9d174d 831843'),
  rose: shades('fff1f2 ffe4e6 fecdd3 fda4af fb7185 f43f5e e11d48 be123c 9f1239 881337'),
};

/** The hues that have every shade. */
export type Hue = Exclude<keyof typeof PALETTE, 'gray'>;
