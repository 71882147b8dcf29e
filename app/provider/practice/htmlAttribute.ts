const ENTITIES: Record<string, string> = { '&': '&amp;', '"': '&quot;', '<': '&lt;', '>': '&gt;' };

/** A text as it may stand between the quotes of an HTML attribute. */
export const attribute = (text: string): string =>
  text.replace(/[&"<>]/g, (sign) => ENTITIES[sign] ?? sign);
