import { fromLink } from './parseUrl';

/**
 * A file's name as its owner wrote it. Phones send it percent-encoded in a form, and an address holds it
 * encoded once more.
 */
export const fileName = (sent: string): string => fromLink(fromLink(sent));
