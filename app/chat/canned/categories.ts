/*
 * Sorts ready-made answers into categories, finds the link inside an answer and gives a category
 * its look. These are plain functions without shared state, which the screen calls while it
 * renders.
 */
import type Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { safeParse } from '../../core/flow/json';
import type { RichNode } from '../../core/links/richText';
import type { Hue } from '../../ui/theme';
import type { CannedResponse } from './api';

export interface CannedCategory {
  category: string;
  entries: CannedResponse[];
}

/** The categories in the order in which they first occur, "Others" at the end. */
export function groupCanned(canned: CannedResponse[]): CannedCategory[] {
  // A Map keeps the order of insertion, which gives the order of first occurrence.
  const groups = new Map<string, CannedResponse[]>();
  for (const response of canned) {
    const entries = groups.get(response.category);
    if (entries) entries.push(response);
    else groups.set(response.category, [response]);
  }
  // Gives 1 for "Others" and 0 for the rest, so the comparison moves that group alone. The sort is
  // stable: Others, Tools, Exercises becomes Tools, Exercises, Others.
  const isLast = ({ category }: CannedCategory) => Number(category === 'Others');
  return [...groups]
    .map(([category, entries]) => ({ category, entries }))
    .sort((a, b) => isLast(a) - isLast(b));
}

/** Where a response leads, if anywhere. */
export function linkOf({ message }: CannedResponse): RichNode | undefined {
  const nodes = safeParse(message);
  // Plain text and JSON that is not a list give no node, and a list of one has nothing at index 1.
  const node: RichNode | undefined = Array.isArray(nodes) ? nodes[1] : undefined;
  return node?.screenName || node?.url ? node : undefined;
}

interface CategoryStyle {
  icon: ComponentProps<typeof Feather>['name'];
  hue: Hue;
}

const CANNED_CATEGORY_STYLES: Record<string, CategoryStyle | undefined> = {
  'Refer Other Services': { icon: 'users', hue: 'orange' },
  'Free Assessments': { icon: 'clipboard', hue: 'blue' },
  'Paid Assessments (Refer to Self)': { icon: 'credit-card', hue: 'violet' },
  'Paid Assessments (Refer Outside)': { icon: 'external-link', hue: 'red' },
  Exercises: { icon: 'zap', hue: 'emerald' },
  Tools: { icon: 'tool', hue: 'teal' },
};

/**
 * "Others" and categories that the table does not know share this look.
 */
export const styleOf = (category: string): CategoryStyle =>
  CANNED_CATEGORY_STYLES[category] ?? { icon: 'more-horizontal', hue: 'pink' };
