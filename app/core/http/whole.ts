/** What a screen is about must be there: its absence is a failure that can be told. */
export function whole<Answer>(answer: Answer | null | undefined): Answer {
  if (!answer) throw new Error('Something went wrong');
  return answer;
}
