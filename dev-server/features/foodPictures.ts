// Colours of the table, the plate's content and what lies on top of it.
const LOOKS: Record<string, [string, string, string] | undefined> = {
  bowl: ['#F6E7CF', '#E9D3A6', '#8E4A6B'],
  bread: ['#F3E3D0', '#C98B4B', '#E8BE83'],
  egg: ['#E3EDF5', '#FDFBF3', '#F6B93B'],
  dairy: ['#DDEBF2', '#FBFAF5', '#9FC6DA'],
  cheese: ['#E6EBD6', '#F4CC5C', '#E2A93B'],
  fruit: ['#E2F0DC', '#E8744F', '#F5B84C'],
  berries: ['#F3DFE6', '#C43D5B', '#5B4A9C'],
  nuts: ['#EFE6DA', '#B57F4E', '#8B5A33'],
  salad: ['#E9F1D8', '#7DB249', '#E2574C'],
  vegetables: ['#F2EAD4', '#5E9A43', '#F08A35'],
  soup: ['#EDE1D2', '#E8863C', '#6FA045'],
  pasta: ['#EADFD3', '#F0CF78', '#D2472F'],
  rice: ['#DCE8E4', '#F8F3E4', '#D9903A'],
  curry: ['#F4E5CC', '#D98324', '#6B9B3C'],
  meat: ['#E4E7DA', '#A9623B', '#7E9F4C'],
  fish: ['#D9E8EE', '#F0A07E', '#F4DC6A'],
  potato: ['#E8E4DC', '#EBC768', '#7FA650'],
  sandwich: ['#E3EADD', '#D69A57', '#79AE4C'],
  sweet: ['#F5E1E4', '#8A5237', '#F0B8C2'],
  drink: ['#DCEAF0', '#F2A646', '#FBE3B4'],
  own: ['#E4E4F0', '#B7A27C', '#6C8F5A'],
};

/** A plate with something of the food's colours on it. */
export function plate(look: string, seed: number): string {
  // An unknown look gets the colours of "own". The empty strings satisfy the type, since a lookup
  // in the table may be undefined.
  const [table, food, top] = LOOKS[look] ?? LOOKS.own ?? ['', '', ''];
  // Nine pieces lie on a spiral: each is turned 2.4 radians further, about 137 degrees, so
  // neighbours do not line up. The distance grows from 10 to 54, and with a half width of at most
  // 16 the pieces stay inside the food's circle of 84.
  const pieces = Array.from({ length: 9 }, (_, i) => {
    // The seed turns the whole spiral, so foods of one look differ, yet the same seed draws the
    // same plate again.
    const angle = i * 2.4 + seed;
    const far = 10 + i * 5.5;
    const [x, y] = [150 + Math.cos(angle) * far, 150 + Math.sin(angle) * far];
    // Pieces 0, 3 and 6 are pale highlights in white; the other six have the top colour.
    return `<ellipse cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" rx="${10 + ((seed + i) % 3) * 3}" ry="9" fill="${i % 3 ? top : '#FFFFFF'}" opacity="${i % 3 ? 0.92 : 0.5}" transform="rotate(${i * 40} ${x.toFixed(1)} ${y.toFixed(1)})"/>`;
  });
  // SVG paints in order, so the shadow must precede the plate, and the pieces come last.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 300"><rect width="300" height="300" fill="${table}"/><circle cx="150" cy="158" r="122" fill="#000" opacity="0.08"/><circle cx="150" cy="150" r="120" fill="#FFF"/><circle cx="150" cy="150" r="92" fill="#F1F3F5"/><circle cx="150" cy="150" r="84" fill="${food}"/>${pieces.join('')}</svg>`;
}
