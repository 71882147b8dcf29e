/*
 * Steers the simulated phone and checks which facility hears of it, and in what order. The
 * listeners subscribe once, as the module loads, and write into one shared list, so a test can
 * compare the order of events across facilities. The phone is shared as well: its state carries
 * over from one test to the next.
 */
import { appState } from './appState';
import { links } from './links';
import { notifications } from './notices/notifications';
import { push } from './notices/push';
import { reminders } from './notices/reminders';
import { phone } from './phone.web';

const heard: string[] = [];
push.onBackgroundMessage(({ data }) => heard.push(`background message ${data?.type}`));
push.onMessage(({ data }) => heard.push(`message ${data?.type}`));
push.onOpened(({ data }) => heard.push(`push pressed ${data?.type}`));
notifications.onPress((data) => heard.push(`notification pressed ${data.type}`));
links.onLink((url) => heard.push(`link ${url}`));
appState.onChange((state) => heard.push(state));
// Empties the array in place, since the listeners hold on to this very one.
beforeEach(() => heard.splice(0));

test('a push reaches the app in front, and otherwise the notification list', () => {
  phone.push({ notification: { title: 'Seen' }, data: { type: 'chat' } });
  expect(phone.notifications).toEqual([]);

  phone.background();
  phone.push({ notification: { title: 'Unseen' }, data: { type: 'chat' } });
  // Without a notification part nothing is listed, yet the background listener still hears it.
  phone.push({ data: { type: 'silent' } });
  expect(phone.notifications).toMatchObject([{ by: 'system', title: 'Unseen' }]);

  // Takes the newest entry off the list, then brings the app forward before it tells of the press:
  // hence "active" ahead of "push pressed".
  phone.tap();
  expect(phone.notifications).toEqual([]);
  expect(heard).toEqual([
    'message chat',
    'background',
    'background message chat',
    'background message silent',
    'active',
    'push pressed chat',
  ]);
});

test('own notifications replace those of the same id and tell their press to their owner', async () => {
  await notifications.createChannel({ id: 'chat', name: 'Chat' });
  const shown = { id: '00', title: 'Update', body: ' ', channelId: 'chat' };
  await notifications.show({ ...shown, data: { type: 'old' } });
  await notifications.show({ ...shown, data: { type: 'new' } });
  expect(phone.notifications).toHaveLength(1);

  // The app is in front already, so no "active" comes before the press.
  phone.tap();
  expect(heard).toEqual(['notification pressed new']);
});

test('a link brings the app back to the front first', () => {
  phone.background();
  phone.openLink('https://app.zevanor.example/chat');
  expect(heard).toEqual(['background', 'active', 'link https://app.zevanor.example/chat']);
});

test('what opened the app from closed is given once, to the facility that it belongs to', async () => {
  const notification = { id: '1', title: 'Hello', body: '', data: { type: 'chat' } };
  phone.launch = { notification: { ...notification, by: 'system' } };
  // Asking the wrong facility first must not use up the launch: the push side still has to find it
  // below.
  expect(await notifications.openedBy()).toBeNull();
  expect(await push.openedBy()).toMatchObject({ data: { type: 'chat' } });
  expect(await push.openedBy()).toBeNull();
});

test('a reminder rings until it is cancelled, and its press only opens the app', async () => {
  const water = { id: 'water', title: 'Water', body: '', channelId: 'default' };
  await reminders.schedule({ ...water, when: { everyHours: 1 } });
  await reminders.schedule({ ...water, when: { everyHours: 2 } });
  expect(phone.reminders).toMatchObject([{ when: { everyHours: 2 } }]);
  // Shows the reminder as the app's own notification with empty data, which is why the press is
  // heard with the type "undefined".
  phone.ring();
  phone.tap();
  expect(heard).toEqual(['notification pressed undefined']);

  await reminders.cancel((await reminders.scheduled()).map(({ id }) => id));
  // With the list empty there is no newest reminder to fall back on, so ringing throws.
  expect(() => phone.ring()).toThrow();
});
