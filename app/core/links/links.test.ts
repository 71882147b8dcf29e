/*
 * Pins where the app goes on input from outside: a link's address through parseUrl, and a push's
 * data through parseMessage. Both give a route name with optional params, and both are awaited.
 * The last test covers getRichText, which flattens the JSON of a system message into one line.
 */
import { parseMessage } from './parseMessage';
import { parseUrl } from './parseUrl';
import { getRichText } from './richText';

// Ids are converted where the screen wants a number: roomId=57 gives 57, while x gives no room and
// falls back to Chat. An encoded slash stays within its segment ('a%2Fb' gives 'a/b'), and a stray
// '%' is kept as it is. The magic-link token is passed on undecoded, so 'a%20b' keeps its escape.
test.each([
  ['/chat/invite/AB12', { route: 'ChatInvite', params: { inviteId: 'AB12' } }],
  ['/chat?roomId=57', { route: 'ChatBox', params: { room_id: 57 } }],
  ['/chat?roomId=x', { route: 'Chat' }],
  ['/chat/session/9', { route: 'Chat' }],
  ['/session/u-1', { route: 'JoinSession', params: { uuid: 'u-1' } }],
  ['/challenge/invite/T', { route: 'ChallengeInvite', params: { token: 'T' } }],
  ['/assessments/12', { route: 'Home' }],
  [
    '/assessments/12/stress',
    { route: 'Assessment', params: { corp_activity_id: 12, assessment_name: 'stress' } },
  ],
  ['/challenge/invite/a%2Fb', { route: 'ChallengeInvite', params: { token: 'a/b' } }],
  ['/chat/invite/100%', { route: 'ChatInvite', params: { inviteId: '100%' } }],
  ['/appointments/15', { route: 'AppointmentView', params: { appointmentID: 15 } }],
  ['/magic-link?token=a%20b', { route: 'MagicLink', params: { token: 'a%20b' } }],
  ['/magic-link?token=', { route: 'Welcome' }],
  ['/payment-success', { route: 'PaymentSuccess' }],
  ['/anything', { route: 'Home' }],
  ['/chat#part', { route: 'Home' }],
])('the link %s opens its screen', async (path, target) => {
  expect(await parseUrl(`https://app.zevanor.example${path}`)).toEqual(target);
});

test('a single sign-on link carries its code and its own address', async () => {
  const url = 'org.zevanor.quelmo.app://saml/sso?code=C';
  // Here "saml" is the domain, so the path alone does not tell.
  expect(await parseUrl(url)).toEqual({ route: 'Home' });
  expect(await parseUrl('https://elsewhere.example/saml/sso?code=C')).toMatchObject({
    route: 'SSO',
    params: { code: 'C', is_sso: false, sso_url: 'https://elsewhere.example/saml/sso?code=C' },
  });
});

/**
 * Push data holds the room as JSON text; the fields in `more` override the defaults.
 */
const room = (more: object) => JSON.stringify({ id: 7, isGroup: false, ...more });
test.each([
  [
    { type: 'chat', action: 'new-message', room: room({ isGroup: true }) },
    'GroupChatBox',
    { roomId: 7 },
  ],
  [
    { type: 'chat', action: 'new-room', room: room({ room_type: 'ehr' }) },
    'EhrChatBox',
    { room_id: 7 },
  ],
  [{ type: 'chat', action: 'new-message', room: room({}) }, 'ChatBox', { room_id: 7 }],
  [{ type: 'chat', action: 'update' }, 'Chat', undefined],
  [{ type: 'appointment', appointmentId: '15' }, 'AppointmentView', { appointmentID: 15 }],
  [{ type: 'pathway', pathway_user_type: 'PROVIDER' }, 'ProviderPathwayActivity', undefined],
  [
    { type: 'bulletin', notificationType: 'invite', clientDetails: '{"plan":"4 weeks"}' },
    'AcceptSession',
    { item: { message_data: '{"plan":"4 weeks"}' } },
  ],
])('a tap on %j opens %s', async (data, route, params) => {
  expect(await parseMessage(data)).toEqual(params ? { route, params } : { route });
});

// An unknown notice resolves to null, but unreadable JSON rejects, so a caller has to handle both.
test('a tap that leads nowhere opens nothing', async () => {
  expect(await parseMessage({ type: 'bulletin', notificationType: 'news' })).toBeNull();
  await expect(parseMessage({ type: 'chat', action: 'new-message', room: '{' })).rejects.toThrow();
});

test('a system message reads as one line, and text that only looks like one stays', () => {
  const nodes = [
    { type: 'text', text: 'See' },
    { type: 'button', child: { text: 'here' } },
    { type: 'card' },
  ];
  // A node's text may sit in its child, and a card has fixed words. '[sigh]' opens like a JSON
  // array but does not parse, so it comes back unchanged.
  expect(getRichText(JSON.stringify(nodes))).toBe('See here Appointment update');
  expect(getRichText('[sigh]')).toBe('[sigh]');
});
