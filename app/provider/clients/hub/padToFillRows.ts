/** Keeps the place of a cell that the last row lacks. */
interface Filler {
  empty: true;
}

/** Adds what the last row of a grid lacks, so that all its cells are equally wide. */
export function padToFillRows<Cell>(cells: Cell[], columns = 3): (Cell | Filler)[] {
  const left = cells.length % columns;
  if (left === 0) return cells;
  return [...cells, ...Array.from({ length: columns - left }, (): Filler => ({ empty: true }))];
}
