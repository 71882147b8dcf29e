/** A piece of a page. Whatever else stands in a template is text and cannot become markup. */
export interface Html {
  html: string;
}
type Value = Html | Html[] | string | number | false | undefined;

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

function written(value: Value): string {
  if (value === undefined || value === false) return '';
  if (Array.isArray(value)) return value.map(written).join('');
  if (typeof value === 'object') return value.html;
  return String(value).replace(/[&<>"]/g, (sign) => ENTITIES[sign] ?? sign);
}

export const html = (parts: TemplateStringsArray, ...values: Value[]): Html => ({
  html: parts.map((part, i) => part + written(values[i])).join(''),
});
