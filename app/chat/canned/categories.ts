import type Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { type RichNode, safeParse } from '../../core/links/richText';

/** A message that an expert can send as it stands. */
export interface CannedResponse {
  id: number | string;
  name: string;
  /** A list of nodes as JSON text; the second one may lead to a screen or a page. */
  message: string;
  category: string;
}

export interface CannedCategory {
  category: string;
  entries: CannedResponse[];
}

/** The categories in the order in which they first occur, "Others" at the end. */
export function groupCanned(canned: CannedResponse[]): CannedCategory[] {
  const groups = new Map<string, CannedResponse[]>();
  for (const response of canned) {
    const entries = groups.get(response.category);
    if (entries) entries.push(response);
    else groups.set(response.category, [response]);
  }
  const isLast = ({ category }: CannedCategory) => Number(category === 'Others');
  return [...groups]
    .map(([category, entries]) => ({ category, entries }))
    .sort((a, b) => isLast(a) - isLast(b));
}

/** Where a response leads, if anywhere. */
export function linkOf({ message }: CannedResponse): RichNode | undefined {
  const nodes = safeParse(message);
  const node: RichNode | undefined = Array.isArray(nodes) ? nodes[1] : undefined;
  return node?.screenName || node?.url ? node : undefined;
}

interface CategoryStyle {
  icon: ComponentProps<typeof Feather>['name'];
  light: string;
  strong: string;
}
const others: CategoryStyle = { icon: 'more-horizontal', light: '#fce7f3', strong: '#db2777' };

const CANNED_CATEGORY_STYLES: Record<string, CategoryStyle | undefined> = {
  'Refer Other Services': { icon: 'users', light: '#ffedd5', strong: '#ea580c' },
  'Free Assessments': { icon: 'clipboard', light: '#dbeafe', strong: '#2563eb' },
  'Paid Assessments (Refer to Self)': { icon: 'credit-card', light: '#ede9fe', strong: '#7c3aed' },
  'Paid Assessments (Refer Outside)': {
    icon: 'external-link',
    light: '#fee2e2',
    strong: '#dc2626',
  },
  Exercises: { icon: 'zap', light: '#d1fae5', strong: '#059669' },
  Tools: { icon: 'tool', light: '#ccfbf1', strong: '#0d9488' },
};

export const styleOf = (category: string): CategoryStyle =>
  CANNED_CATEGORY_STYLES[category] ?? others;
