import { sameId } from '../../../core/store';
import type { EntryReport, ReportParameter } from '../api';

type Limits = Pick<ReportParameter, 'min_score' | 'max_score'>;
type Texts = Pick<ReportParameter, 'low_text' | 'mid_text' | 'high_text'>;

/** What the entry scored for a parameter; nothing when it did not ask for it, which is no zero. */
export function scoreOf({ parameter }: EntryReport['entry'], id: number): number | undefined {
  const value = parameter.find((one) => sameId(one.id, id))?.value;
  // As texts, "10" would lie below "5".
  return value === undefined ? undefined : Number(value);
}

/** What a report says of a score. */
export function bandText(
  score: number | undefined,
  { min_score, max_score, low_text, mid_text, high_text }: Limits & Texts,
): string | null | undefined {
  if (score === undefined || min_score == null || max_score == null) return undefined;
  if (score <= min_score) return low_text;
  return score > max_score ? high_text : mid_text;
}
