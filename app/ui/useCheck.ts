import { useState } from 'react';
import { showSnackbar } from './snackbar';

/** What a form lacks, and in which field. */
export interface Problem<Field extends string = string> {
  field: Field;
  text: string;
}

/**
 * Keeps a form from being sent while it lacks something: says what, and leads to the field, which is marked
 * until it is right.
 *
 *     const check = useCheck(problemOf(form));
 *     <InputText wrong={check.wrong('email')} … />
 *     <FormButton onPress={() => check.passes() && save.mutate()} … />
 */
export function useCheck<Field extends string>(problem: Problem<Field> | undefined) {
  const [refused, setRefused] = useState<{ field: Field; count: number }>();
  // Else the field would take the focus as soon as another one, which is typed anew, lacks nothing more.
  if (refused && refused.field !== problem?.field) setRefused(undefined);
  return {
    passes(): boolean {
      if (!problem) return true;
      showSnackbar(problem.text);
      setRefused((last) => ({ field: problem.field, count: (last?.count ?? 0) + 1 }));
      return false;
    },
    /** For the `wrong` of a field. */
    wrong: (field: Field): number | undefined =>
      refused?.field === field ? refused.count : undefined,
  };
}
