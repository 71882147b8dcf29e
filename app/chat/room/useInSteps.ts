import { startTransition, useLayoutEffect, useState } from 'react';
import { type ChatMessage, isPending } from '../../core/store';

/**
 * A room's messages as they are drawn. The user's own words show at once; what others write is drawn in
 * steps, between which the screen answers, since hundreds may arrive together.
 */
export function useInSteps(messages: ChatMessage[]): ChatMessage[] {
  const [drawn, setDrawn] = useState(messages);
  useLayoutEffect(() => {
    const newest = messages[0];
    if (newest && isPending(newest)) setDrawn(messages);
    else startTransition(() => setDrawn(messages));
  }, [messages]);
  return drawn;
}
