import type { ComponentType } from 'react';
import type { Target } from '../../core/navigation/route';
import type { Hue } from '../../ui/theme';

export type QuickToolItem = Cell & (Target | { screen?: undefined; params?: undefined });

interface Cell {
  title?: string;
  content?: {
    /** An icon font, or an icon of our own. Without it the cell shows `image`. */
    // biome-ignore lint/suspicious/noExplicitAny: each font has its own names
    iconComponent?: ComponentType<any>;
    /** The icon's name in its font; our own icons draw one figure. */
    icon?: string;
    color?: Hue;
    image?: string;
  };
  /** The cell that unfolds the card. */
  type?: 'more';
}

export interface QuickToolSection {
  title: string;
  content: QuickToolItem[];
}

/** Between 10 and 12, so that the longest word of a card stands in its column unbroken, as far as that goes. */
export function captionSize(cells: QuickToolItem[], column: number): number {
  const words = cells.flatMap(({ title = '' }) => title.split(/[\s-]/));
  const longest = Math.max(...words.map((word) => word.length));
  return Math.min(12, Math.max(10, Math.floor(column / (longest * 0.57))));
}
