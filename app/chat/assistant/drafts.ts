import { keptDrafts } from '../../core/session/keptDrafts';

interface Draft {
  text: string;
  /** A question that has left and that the server has not taken yet. */
  sent?: string;
}

const drafts = keptDrafts<Draft>('assistant');

/** What the user is writing to each assistant. */
export const assistantDrafts = drafts;
/** Holds what is written while there is no assistant yet. */
export const NOBODY = 0;

const writtenTo = (assistant: number) => drafts.of(assistant)?.text ?? '';

export function write(assistant: number, text: string): void {
  const { sent } = drafts.of(assistant) ?? {};
  drafts.change(assistant, text || sent ? { text, sent } : null);
}

/** Hands over what was written before this assistant was there. */
export function adoptDraft(assistant: number): void {
  const text = writtenTo(NOBODY);
  if (!text) return;
  write(assistant, [writtenTo(assistant), text].filter(Boolean).join('\n'));
  write(NOBODY, '');
}

/** The input is free for the next question, and this one stays on the phone until the server has it. */
export const markSent = (assistant: number, sent: string) =>
  drafts.change(assistant, { text: '', sent });

export function forgetSent(assistant: number): void {
  const text = writtenTo(assistant);
  drafts.change(assistant, text ? { text } : null);
}

/** Puts a question that did not arrive back into the input, before what was written since. */
export function takeBackSent(assistant: number): void {
  const { text = '', sent } = drafts.of(assistant) ?? {};
  if (sent) drafts.change(assistant, { text: text ? `${sent}\n${text}` : sent });
}
