import { anything, type Fields, list, type Read, type RecordKind } from '../kinds';
import { orNone } from './orNone';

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

/** The same of a list in which the user may have nothing yet. */
export const pageOrNone = async <F extends Fields>(
  row: RecordKind<F>,
  key: keyof F & string,
  asked: Promise<unknown>,
  size: number,
) => pageOf(row, key, (await orNone(anything, asked)) ?? [], size);
