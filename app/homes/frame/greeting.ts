/** The greeting's token by the hour of the phone's clock. Late and early ask for no time of day. */
export function greetingAt(hour: number) {
  if (hour < 5 || hour >= 20) return 'hi';
  if (hour < 12) return 'head-greet-morning';
  return hour < 18 ? 'head-greet-afternoon' : 'head-greet-evening';
}

/** "Dr. Amara" of "Dr. Amara Singh": nobody is called by a title alone. */
export const shortName = (name: string): string => /^(\S+\.\s+)*\S+/.exec(name.trim())?.[0] ?? '';
