/*
 * Checks the label of a client, the filters it is found under, whether its status may be set by
 * hand, and its list key. Rows are built by sending partial records through clientPage, so the
 * functions meet them in the shape they have after parsing.
 */
import type { Sent } from '../../../core/kinds';
import { clientPage, type EhrClientRow } from '../ehrRecords';
import { canSetStatus, getOrderStatusConfig, hasStatus, withKey } from './rows';

const aRow = (about: Sent<EhrClientRow>) => clientPage({ data: [about] }).data[0] as EhrClientRow;

// Label and filter may disagree, because the filter reads orderStatus alone. With no order status
// and an accepted invite the label is Active, yet the row stays under Prospective; "on hold"
// matches no filter at all.
test.each<[Sent<EhrClientRow>, label: string, filters: string[]]>([
  [{ orderStatus: 'ACTIVE' }, 'Active', ['Active']],
  [{ orderStatus: 'active', isSwitched: true }, 'Switched', ['Active']],
  [{ orderStatus: 'switched' }, 'Switched', ['Switched']],
  [{ orderStatus: 'Prospective', inviteStatus: 'JOINED' }, 'Prospective', ['Prospective']],
  [{ inviteStatus: 'accepted' }, 'Active', ['Prospective']],
  [{ orderStatus: 'on hold', inviteStatus: 'Joined' }, 'Active', []],
  [{ orderStatus: null, inviteStatus: 'pending' }, 'Prospective', ['Prospective']],
])('%j reads "%s" and stays under %j', (about, label, filters) => {
  const row = aRow(about);
  expect(getOrderStatusConfig(row).label).toBe(label);
  const all = ['Active', 'Inactive', 'Archived', 'Switched', 'Prospective'];
  expect(all.filter((status) => hasStatus(row, status))).toEqual(filters);
});

test('a status is the expert’s to set only where no account decides it', () => {
  expect(canSetStatus(aRow({ ehrClientId: 4, inviteStatus: 'Expired' }))).toBe(true);
  expect(canSetStatus(aRow({ ehrClientId: 4, inviteStatus: 'joined' }))).toBe(false);
  expect(canSetStatus(aRow({ ehrClientId: 4, isQuelmoClient: true }))).toBe(false);
  expect(canSetStatus(aRow({ user_id: 9 }))).toBe(false);
});

// The prefixes keep record 4 and account 4 apart. The record wins over the account, and the
// position counts from zero, hence client_3 for the fourth row.
test('clients without record, account and address are told apart by their place', () => {
  const rows = [{ ehrClientId: 4, user_id: 9 }, { user_id: 4 }, { email: 'a@b.example' }, {}, {}];
  const keys = rows.map((row, position) => withKey(aRow(row), position).key);
  expect(keys).toEqual(['ehr_4', 'user_4', 'client_a@b.example', 'client_3', 'client_4']);
});
