/** The server writes categories in small letters. */
export const capitalised = (text: string) =>
  text.replace(/(^|[\s-])(\p{Ll})/gu, (_, before, letter) => before + letter.toUpperCase());
