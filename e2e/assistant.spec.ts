/*
 * Talks with an assistant in writing and by voice while things go wrong around it: the connection
 * is cut, a token expires, recording is refused, the app goes to the background. The tests check
 * that no question is lost or shown twice, and that what was spoken can be read in the chat
 * afterwards. Each fault is set just before the step that it is meant to hit.
 */
import { allowRecording, button, CLIENT_APP, expect, openScreen, test } from './story.ts';

const MAYA = { as: 'maya@example.com', edition: CLIENT_APP };

test('an assistant answers, also when the connection breaks', async ({ openApp, server }) => {
  const page = await openApp(MAYA);
  // Small enough for an answer to be longer than the screen, without which the check for its
  // beginning would prove nothing.
  await page.setViewportSize({ width: 320, height: 568 });
  await openScreen(page, 'AiAssistant', { serviceId: 61 });
  const message = page.getByLabel('Message', { exact: true });
  // The voice button serves as the sign that the assistant is ready for the next question.
  const isFree = () => expect(button(page, 'Start voice session')).toBeEnabled();
  await expect(page.getByText('What else can I do before bed?')).toBeVisible();

  // Nothing gets through: the question is back where it was written, before what came after it.
  await isFree();
  // Stays in force until restore is called.
  server.faults.cut('/ai-assistant/chat/sse');
  await message.fill('Why am I so tired?');
  await button(page, 'Send').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await expect(message).toHaveValue('Why am I so tired?');

  // It gets through with a token that has expired.
  server.faults.restore();
  // Sets the expiry of each session to 0 but keeps the refresh tokens, so the app has to renew its
  // token and ask again. The question is not typed anew: it is the one put back above.
  server.world.expireTokens();
  await button(page, 'Send').click();
  await expect(message).toHaveValue('');
  await expect(button(page, 'Sounds for the night').last()).toBeVisible();
  // It is longer than the screen, and is read from its beginning.
  await expect(page.getByText('A restless night').last()).toBeInViewport();

  // The connection breaks before the first word; the server answers all the same.
  await isFree();
  server.faults.lose('GET /ai-assistant/chat/sse');
  await message.fill('How do I begin a journal?');
  await button(page, 'Send').click();
  await expect(page.getByText('Writing things down').last()).toBeVisible();
  // Asking again after the break must not add the question a second time.
  await expect(page.getByText('How do I begin a journal?')).toHaveCount(1);

  await message.fill('not sent yet');
  await button(page, 'Open journal').last().click();
  await expect(message).toBeHidden();
  await page.keyboard.press('Escape');
  // What was typed but not sent outlasts the visit to the journal.
  await expect(message).toHaveValue('not sent yet');
});

test('a client speaks with an assistant, and reads it afterwards', async ({ openApp, server }) => {
  const page = await openApp(MAYA);
  await openScreen(page, 'AiAssistant', { serviceId: 62 });
  const speak = button(page, 'Start voice session');
  // Set before the press, which is when the app asks for the microphone.
  await allowRecording(page, false);
  await speak.click();
  await expect(page.getByText('Permission Denied')).toBeVisible();
  await button(page, 'OK').click();
  await expect(page.getByText('Connection error. Try again.')).toBeVisible();
  await button(page, 'Close voice chat').click();

  await allowRecording(page, true);
  await speak.click();
  await expect(page.getByText('Say something — we are listening')).toBeVisible();
  await expect(page.getByText('I still cannot fall asleep')).toBeVisible();
  await page.evaluate(() => window.phone.background());
  await expect(page.getByText('Voice chat')).toBeHidden();
  // The log shows that the session was ended on the server too, and not just hidden on the phone.
  await expect.poll(() => server.log).toContain('DELETE /ai-assistant/voice/session 200');
  await page.evaluate(() => window.phone.foreground());
  // Exactly one: the spoken words are in the chat, and coming back has not added them again.
  await expect(page.getByText('I still cannot fall asleep')).toHaveCount(1);
  await expect(speak).toBeEnabled();
});
