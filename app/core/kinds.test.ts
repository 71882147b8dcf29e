import { moveTo } from '../../jest/timeZone';
import {
  between,
  flag,
  id,
  instant,
  list,
  maybe,
  needed,
  number,
  oneOf,
  record,
  text,
} from './kinds';

const member = record({ id: number, name: text, isAdmin: flag, rating: maybe(between(0, 5)) });
const team = record({ name: text, since: instant, leader: member, members: list(member, 'id') });

test('what is missing, or of another kind, costs its field and nobody the record', () => {
  const members = [
    { id: '7', name: 5, isAdmin: 'yes', rating: -1, secret: 'x' },
    null,
    { name: 'Nobody knows by which id' },
    { id: 8, name: 'Ana', isAdmin: true, rating: '4.5' },
  ];
  expect(team({ name: null, since: '2024-08-01T06:00:00', leader: 'Ana', members })).toEqual({
    name: '',
    since: '2024-08-01T06:00:00.000Z',
    leader: { id: 0, name: '', isAdmin: false },
    members: [
      { id: 7, name: '5', isAdmin: false },
      { id: 8, name: 'Ana', isAdmin: true, rating: 4.5 },
    ],
  });
  expect(team({ since: 'soon', members: {} })).toMatchObject({ since: '', members: [] });
});

test.each([null, undefined, 'OK', []])('%j is no record, and says so', (answer) => {
  expect(() => team(answer)).toThrow('Something went wrong');
});

test('a birthday is the same moment wherever it is read', () => {
  moveTo('America/Los_Angeles');
  const stored = '1990-05-01T00:00:00.000Z';
  // Without the added Z the second text would be taken for Los Angeles time, seven hours later in
  // UTC. A date alone counts as UTC already.
  expect(['1990-05-01', '1990-05-01T00:00:00', stored].map(instant)).toEqual(Array(3).fill(stored));
});

test.each([
  [[true, 1, '1', 'True'], true],
  [[false, 0, '0', 'FALSE'], false],
  [['yes', 2, '', null, []], undefined],
])('%j as a flag is %j', (given, meant) => {
  expect(given.map((value) => flag.read(value))).toEqual(given.map(() => meant));
});

test('an id is found again by what was read, however long it is', () => {
  const given = ['7', 7, 'rx-7', '007', '12e3', '9007199254740993', null];
  // Only text that survives the round trip through a number becomes one: '007' would come back as
  // '7', and '12e3' as '12000'.
  const read = [7, 7, 'rx-7', '007', '12e3', '9007199254740993', undefined];
  expect(given.map(id.read)).toEqual(read);
});

test('an unknown word takes the meaning of no other', () => {
  const unit = oneOf('day', 'week');
  const course = record({ unit: maybe(unit), shown: unit.or('week') });
  expect(course({ unit: 'year', shown: 'year' })).toEqual({ shown: 'week' });
});

test('an answer may leave out an empty list, but not what it is about', () => {
  const course = record({ id: needed(number), doses: list(number) });
  expect(course({ id: 7, doses: ['1', null] })).toEqual({ id: 7, doses: [1] });
  expect(course({ id: 7, doses: null })).toEqual({ id: 7, doses: [] });
  expect(() => course({ doses: [1] })).toThrow('Something went wrong');
  expect(() => list(number)(null)).toThrow('Something went wrong');
});
