/*
 * Pins down which screens a link or a notification may open in each edition, and with which
 * parameters. Every case hands a name and raw values to fromOutside along with the edition's
 * routes, and expects either the converted parameters or null, meaning that nothing opens.
 */
import { fromOutside } from '../navigation/navigationRef';
import { routesOf } from './routes';

const client = routesOf('org.zevanor.quelmo.app');
const expert = routesOf('org.zevanor.partner.app');
const call = { uuid: '7f3a-11', uid: 1, accessToken: 'T' };

// Columns are the route, the values given and the values expected. Text turns into numbers and
// back as the screen needs, such as '57' into 57 and 73 into '73'. An unusable optional value is
// dropped and the screen still opens, as with the tab 'Cancelled', but an unusable required one
// gives null.
test.each([
  // What a screen needs is there, as the screen wants it.
  ['ChatProfile', { roomId: '57' }, { roomId: 57 }],
  ['AssessmentEntryReport', { entry_id: '42', from: 'page' }, { entry_id: 42, from: 'page' }],
  ['JoinSession', { uuid: 73 }, { uuid: '73' }],
  ['JoinSession', { uuid: '7f3a-11' }, { uuid: '7f3a-11' }],
  ['Sessions', { tab: 'done', service_id: null }, { tab: 'Done' }],
  ['Sessions', { tab: 'Cancelled' }, {}],
  ['Sessions', undefined, {}],
  ['Support', { app_specific: true }, { app_specific: true }],
  ['Support', { service_id: '1' }, { service_id: 1 }],
  // Otherwise nothing opens.
  ['ChatProfile', undefined, null],
  ['ChatProfile', { room_id: 57 }, null],
  ['JournalView', { id: 'abc' }, null],
  ['AppointmentView', { appointmentID: Number.NaN }, null],
  ['Support', { app_specific: false }, null],
  ['Notification', undefined, null],
  ['EditPrescription', { prescription_id: 3 }, null],
  // What would put somebody on camera, or into another's account, unasked.
  ['InAppSession', { ...call, audioEnabled: true, videoEnabled: true }, null],
  ['VerederWeb', { url: 'https://vereder.example/', auth_token: 'T' }, null],
])('a client can open %s with %j as %j', (name, given, params) => {
  // An empty object is truthy, so {} still expects an opened route, while null expects null
  // itself.
  expect(fromOutside(name, given, client)).toEqual(params && { name, params });
});

test('each edition opens its own screens only', () => {
  expect(fromOutside('EditPrescription', { prescription_id: 3 }, expert)).not.toBeNull();
  expect(fromOutside('ChallengeHome', undefined, expert)).toBeNull();
  const statistics = { user_id: 6, service_id: 1 };
  // Only user_id is given as text, so equality with the original object shows that '6' became 6.
  expect(fromOutside('UserStats', { ...statistics, user_id: '6' }, expert)?.params).toEqual(
    statistics,
  );
  expect(fromOutside('UserStats', statistics, client)).toBeNull();
  expect(fromOutside('NewChatSession', statistics, expert)).toBeNull();
});
