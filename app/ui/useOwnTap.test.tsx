/*
 * Taps buttons at chosen places and times to see which second taps are dropped. Each tap is first
 * noted as a touch, as the view round the app would do, and then pressed. Time is faked, while the
 * last touch is kept in the module of `useOwnTap` and outlives a test, so time is moved on before
 * each one.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Dialog } from './Dialog';
import { Press } from './Press';
import { TabBar, type TabKey } from './TabBar';
import { noteAnswer, noteScreen, noteTouch } from './useOwnTap';

jest.useFakeTimers();
// What has just gone counts as well.
beforeEach(() => jest.advanceTimersByTime(2000));

type Place = [number, number];
/**
 * With no pointer type it passes for a finger. At [0, 0] it has no place at all, as a press by a
 * keyboard.
 */
const at = ([pageX, pageY]: Place) => ({ nativeEvent: { pageX, pageY } }) as never;
const tap = async (label: string, place: Place) => {
  // Has to come before the press: it is what marks the tap as another one at the same spot.
  noteTouch(at(place));
  await fireEvent.press(screen.getByLabelText(label), at(place));
};

// The second place, the wait in ms, and whether the press counts. From [100, 500] to [100, 510] is
// 10, less than the 22 of one spot, so the tap is dropped until 400 ms after an answer or 700 ms
// after a screen. [100, 300] is 200 away and counts at once.
test.each<[string, () => void, Place, number, boolean]>([
  ['an answer, in the same place at once', noteAnswer, [100, 510], 300, false],
  ['an answer, in the same place, once it could be seen', noteAnswer, [100, 510], 450, true],
  ['a screen, in the same place while it slides in', noteScreen, [100, 510], 450, false],
  ['a screen, in the same place, once it could be read', noteScreen, [100, 510], 800, true],
  ['a screen, elsewhere', noteScreen, [100, 300], 300, true],
  ['a screen, by a keyboard', noteScreen, [0, 0], 300, true],
])('what lies under the finger after %s', async (_, change, place, after, isTaken) => {
  const book = jest.fn();
  await render(
    <>
      <Press accessibilityLabel="Continue" onPress={change} />
      <Press accessibilityLabel="Confirm" onPress={book} />
    </>,
  );
  // The tap is stored before its handler runs, so the hold that `change` sets belongs to this tap.
  await tap('Continue', [100, 500]);
  jest.advanceTimersByTime(after);
  await tap('Confirm', place);
  expect(book).toHaveBeenCalledTimes(isTaken ? 1 : 0);
});

test('what leads back or only asks can be pressed at any time', async () => {
  const ask = jest.fn();
  await render(
    <>
      <Press accessibilityLabel="Delete the first" onPress={noteAnswer} />
      <Press isFree accessibilityLabel="Delete the next" onPress={ask} />
    </>,
  );
  await tap('Delete the first', [100, 500]);
  // No time has passed and the spot is the same, so `isFree` alone lets it through.
  await tap('Delete the next', [100, 500]);
  expect(ask).toHaveBeenCalledTimes(1);
});

function Settings({ turnOn }: { turnOn: () => void }) {
  const [tab, setTab] = useState<TabKey>('Profile');
  const [isEditing, setEditing] = useState(false);
  return (
    <>
      <TabBar tabs={[{ title: 'Security' }]} chosen={tab} onChoose={setTab} />
      {tab === 'Security' && <Press accessibilityLabel="Second factor" onPress={turnOn} />}
      <Press
        accessibilityLabel={isEditing ? 'Cancel' : 'Edit'}
        onPress={() => setEditing(!isEditing)}
      />
    </>
  );
}

test('what a press has changed is not pressed by a second tap: a tab’s page, its own opposite', async () => {
  const turnOn = jest.fn();
  await render(<Settings turnOn={turnOn} />);
  await tap('Security', [100, 500]);
  jest.advanceTimersByTime(300);
  await tap('Second factor', [100, 510]);
  expect(turnOn).not.toHaveBeenCalled();

  await tap('Edit', [100, 300]);
  jest.advanceTimersByTime(300);
  await tap('Cancel', [100, 310]);
  // 500 ms after "Edit", which is past the hold; the tap dropped at 300 ms has not prolonged it.
  // Had that one been taken, no "Cancel" would be left to find here.
  jest.advanceTimersByTime(200);
  await tap('Cancel', [100, 310]);
  expect(screen.getByLabelText('Edit')).toBeTruthy();
});

test('an answer that comes while a finger is down elsewhere takes no press from it', async () => {
  const accept = jest.fn();
  await render(<Press accessibilityLabel="Accept" onPress={accept} />);
  noteTouch(at([100, 300]));
  // 200 away from the touch before, so it starts anew. The answer then sets a hold, but this tap
  // is not a second one and is not kept back.
  noteTouch(at([100, 500]));
  noteAnswer();
  await fireEvent.press(screen.getByLabelText('Accept'), at([100, 500]));
  expect(accept).toHaveBeenCalledTimes(1);
});

function Account({ remove }: { remove: () => void }) {
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <Press accessibilityLabel="Delete" onPress={() => setAsking(true)} />
      {isAsking && (
        <Dialog>
          <Press accessibilityLabel="Delete Account" onPress={remove} />
        </Dialog>
      )}
    </>
  );
}

test('a question that opens under the finger is not answered by a second tap', async () => {
  const remove = jest.fn();
  await render(<Account remove={remove} />);
  await tap('Delete', [100, 500]);
  jest.advanceTimersByTime(300);
  await tap('Delete Account', [100, 510]);
  expect(remove).not.toHaveBeenCalled();
  // Now 800 ms after the first tap, longer than even the hold for a screen.
  jest.advanceTimersByTime(500);
  await tap('Delete Account', [100, 510]);
  expect(remove).toHaveBeenCalledTimes(1);
});
