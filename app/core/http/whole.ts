/** What a screen is about must be there: its absence is a failure that can be told. */
export function whole<Answer>(
  answer: Answer | null | undefined,
  failure = 'Something went wrong',
): Answer {
  if (!answer) throw new Error(failure);
  return answer;
}
