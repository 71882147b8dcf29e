/*
 * Checks on a fake clock that uploads queue up and that a hanging one gives way.
 */
import { uploadInTurn } from './api';

test('files go one after the other, and one that hangs holds up the next for two minutes', async () => {
  jest.useFakeTimers();
  const begun: string[] = [];
  const upload = (name: string, seconds: number) =>
    void uploadInTurn(async () => {
      begun.push(`${name} ${Math.round(performance.now() / 1000)}`);
      await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
    });
  upload('quick', 10);
  upload('hanging', 1000);
  upload('next', 30);
  upload('last', 1);
  await jest.advanceTimersByTimeAsync(300_000);
  // The quick one ends at 10. The hanging one begins then and is passed over 120 seconds later, at
  // 130. The next takes 30, so the last begins at 160.
  expect(begun).toEqual(['quick 0', 'hanging 10', 'next 130', 'last 160']);
  jest.useRealTimers();
});
