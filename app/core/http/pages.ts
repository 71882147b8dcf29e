import { type Fields, list, type Read, type RecordKind } from '../kinds';

export interface Page<Row> {
  rows: Row[];
  /** By what the server sent, before odd records drop out. */
  isLast: boolean;
}

/** A page of a list whose server tells no more than the rows. */
export const pageOf = <F extends Fields>(
  row: RecordKind<F>,
  key: keyof F & string,
  sent: unknown,
  size: number,
): Page<Read<RecordKind<F>>> => ({
  rows: list(row, key)(sent),
  isLast: (sent as unknown[]).length < size,
});
