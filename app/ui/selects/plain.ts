/** For searches. Time zones have an underscore where everybody types a blank. */
export const plain = (text: string) => text.toLowerCase().replaceAll('_', ' ');
