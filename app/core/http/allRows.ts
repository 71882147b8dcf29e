/** All rows of a list that the server hands out page by page. */
export async function allRows<Row>(
  read: (page: number) => Promise<{ rows: Row[]; isLast: boolean }>,
  first = 0,
): Promise<Row[]> {
  const all: Row[] = [];
  for (let page = first; ; page += 1) {
    const { rows, isLast } = await read(page);
    all.push(...rows);
    if (isLast) return all;
  }
}
