/*
 * Text components that differ in size and face, and all end in `draw`, which puts the style
 * together. Those named after a style have a fixed Poppins face and no size of their own. The
 * others bring a size, and take a Poppins face only when `poppins` is set.
 */
import type { ComponentRef, Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import type { TextColor } from './theme';

interface Size {
  size?: number;
}
interface Poppins {
  poppins?: boolean;
}
export type AppTextProps = TextProps & { color?: TextColor; ref?: Ref<ComponentRef<typeof Text>> };

// The face follows the colour and the size, and the caller's style comes last, so that a screen can
// replace any of them.
function draw(
  { color, style, ...rest }: AppTextProps,
  fontSize: number | undefined,
  fontFamily: string | undefined,
) {
  // An empty colour turns black, too. Later entries of a style array win, so `style` has to stay
  // last.
  return <Text {...rest} style={[{ color: color || 'black', fontSize, fontFamily }, style]} />;
}

/**
 * Without a `size` the font size stays undefined, and none is set here.
 */
export const DefaultText = ({ size, ...rest }: AppTextProps & Size) =>
  draw(rest, size, 'Poppins-Regular');

export const ItalicText = ({ size, ...rest }: AppTextProps & Size) =>
  draw(rest, size, 'Poppins-Italic');

export const BoldItalicText = ({ size, ...rest }: AppTextProps & Size) =>
  draw(rest, size, 'Poppins-BoldItalic');

export const BoldText = ({ size, ...rest }: AppTextProps & Size) =>
  draw(rest, size, 'Poppins-Bold');

export const TextRegular = ({ size = 14, poppins, ...rest }: AppTextProps & Size & Poppins) =>
  draw(rest, size, poppins ? 'Poppins-Regular' : undefined);

export const Small = ({ size = 12, poppins, ...rest }: AppTextProps & Size & Poppins) =>
  draw(rest, size, poppins ? 'Poppins-Regular' : undefined);

export const Tiny = ({ poppins, ...rest }: AppTextProps & Poppins) =>
  draw(rest, 10, poppins ? 'Poppins-Regular' : undefined);

/**
 * The size is bound once for each heading, so a caller can change it only through `style`.
 */
const heading =
  (size: number) =>
  ({ poppins, ...rest }: AppTextProps & Poppins) =>
    draw(rest, size, poppins ? 'Poppins-Bold' : undefined);

export const H1 = heading(20);
export const H2 = heading(19);
export const H3 = heading(18);
export const H4 = heading(17);
export const H5 = heading(16);
export const H6 = heading(15);
