import { type JournalSuggestion, LIMITS } from './api';

export interface PromptGroup {
  /** Empty for prompts of no category. */
  name: string;
  titles: string[];
}

/** In the order of the server; those without a category come last. */
export function groupPrompts(prompts: JournalSuggestion[]): PromptGroup[] {
  const groups = new Map<string, string[]>();
  for (const { title, journalCategory } of prompts) {
    const name = journalCategory.name;
    groups.set(name, [...(groups.get(name) ?? []), title]);
  }
  return [...groups]
    .map(([name, titles]) => ({ name, titles }))
    .sort((a, b) => Number(a.name === '') - Number(b.name === ''));
}

/** As much of a prompt as a title takes, without half a sign at its end. */
export const titleFrom = (prompt: string) =>
  prompt.slice(0, LIMITS.title).replace(/[\uD800-\uDBFF]$/, '');
