/** What stands under one heading of the hours or the days off. */
export interface EntryGroup {
  title: string;
  /** Said beside the title. */
  note?: string;
  /** Two rows may belong to one record, which leaves as a whole. */
  rows: { id: number; text: string }[];
}
