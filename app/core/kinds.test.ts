import { moveTo } from '../../jest/timeZone';
import { between, flag, instant, list, maybe, number, record, text } from './kinds';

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
  expect(['1990-05-01', '1990-05-01T00:00:00', stored].map(instant)).toEqual(Array(3).fill(stored));
});
