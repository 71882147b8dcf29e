/*
 * Checks how layers cover each other and close: by the back key, by a tap beside them, by a change
 * of screen, and in turns on an iPhone. The back key has two helpers, because an open modal gets a
 * close request of its own while a dialog outside a modal listens through `backKey`. That
 * listening is replaced before each test by a fresh list, so `pressBackKey` reaches the listeners
 * of the current test alone.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';
import { PlainStack as Stack } from '../../jest/plainStack';
import { backKey } from '../core/platform/backKey';
import { device } from '../core/platform/device';
import { Dialog } from './Dialog';
import { MenuOption } from './Menu';
import { MenuPop } from './MenuPop';
import { ModalLayout } from './ModalLayout';
import { ModalScreen } from './ModalScreen';

/** As the phone does: the newest listener first, until one takes the key. */
let pressBackKey: () => boolean;
/** An open modal gets the key in place of the listeners. */
function closeModalOf(text: string) {
  // Hidden elements are included, because the text may belong to a layer that is covered at the
  // moment.
  let view = screen.getByText(text, { includeHiddenElements: true }).parent;
  // Climbs to the nearest modal round the text and ends with null if there is none; the cast below
  // relies on the text being inside one.
  while (view && view.type !== 'Modal') view = view.parent;
  return fireEvent(view as NonNullable<typeof view>, 'requestClose');
}

beforeEach(() => {
  const listeners: (() => boolean)[] = [];
  jest.spyOn(backKey, 'onPress').mockImplementation((listener) => {
    listeners.push(listener);
    // Leaving the list matters as much as joining it: a closed layer that stayed would still take
    // the key.
    return () => void listeners.splice(listeners.indexOf(listener), 1);
  });
  // Works on a reversed copy, so a listener that removes itself while it runs does not disturb the
  // walk. `some` stops at the first that returns true; false means that nobody took the key.
  pressBackKey = () => listeners.toReversed().some((listener) => listener());
});

/**
 * Three layers in one another: a modal, a dialog in it, and a menu in the dialog that the test has
 * to open.
 */
function Form() {
  const [isOpen, setOpen] = useState(true);
  const [isAsking, setAsking] = useState(true);
  return (
    <ModalLayout modalVisible={isOpen} changeVisibility={setOpen}>
      <Text>Form</Text>
      {isAsking && (
        <Dialog onClose={() => setAsking(false)}>
          <Text>Sure?</Text>
          <MenuPop selected="Week">
            <MenuOption>Month</MenuOption>
          </MenuPop>
        </Dialog>
      )}
    </ModalLayout>
  );
}

test('the back key closes what is on top, one layer at a time', async () => {
  await render(<Form />);
  await userEvent.press(screen.getByText('Week'));
  // Listed from the top down. Each round sends the same request to the form's modal, yet the menu
  // has to go first, then the dialog, and the form last.
  for (const text of ['Month', 'Sure?', 'Form']) {
    expect(screen.getByText(text)).toBeTruthy();
    await closeModalOf('Form');
    expect(screen.queryByText(text)).toBeNull();
  }
});

test('a dialog takes the back key only while it can be closed', async () => {
  const onClose = jest.fn();
  const { rerender } = await render(
    <Dialog onClose={onClose}>
      <Text>Sure?</Text>
    </Dialog>,
  );
  expect(pressBackKey()).toBe(true);
  await userEvent.press(screen.getByLabelText('Close'));
  // One call came from the back key and one from the tap. The mock closes nothing, so the dialog
  // was still there for the second.
  expect(onClose).toHaveBeenCalledTimes(2);

  // Without `onClose` the same dialog has to give up its listener, so that the key is free for
  // others.
  await rerender(
    <Dialog>
      <Text>Sure?</Text>
    </Dialog>,
  );
  expect(pressBackKey()).toBe(false);
});

test('a modal waits while a notification has led to another screen', async () => {
  const ref = createNavigationContainerRef<Record<string, undefined>>();
  await render(
    <NavigationContainer ref={ref}>
      <Stack.Navigator>
        <Stack.Screen name="Notes">
          {() => (
            <ModalLayout modalVisible changeVisibility={() => {}}>
              <Text>Form</Text>
            </ModalLayout>
          )}
        </Stack.Screen>
        <Stack.Screen name="Chat">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getByText('Form')).toBeTruthy();
  // `modalVisible` stays true throughout, so navigation alone takes the form away, and going back
  // restores it without any act of its owner.
  await act(() => ref.navigate('Chat'));
  expect(screen.queryByText('Form')).toBeNull();
  await act(() => ref.goBack());
  expect(screen.getByText('Form')).toBeTruthy();
});

test('a modal screen tells that it was dismissed from outside', async () => {
  const onClose = jest.fn();
  await render(
    <ModalScreen modalVisible onClose={onClose}>
      <Text>Booked</Text>
    </ModalScreen>,
  );
  // A tap on the content must not count as a dismissal.
  await userEvent.press(screen.getByText('Booked'));
  expect(onClose).not.toHaveBeenCalled();
  await userEvent.press(screen.getByLabelText('Close'));
  await closeModalOf('Booked');
  // The tap beside and the system's request report the same two arguments, so the owner need not
  // tell them apart.
  expect(onClose.mock.calls).toEqual([
    [false, true],
    [false, true],
  ]);
});

test('a menu is closed before its choice runs', async () => {
  // The query runs inside `onSelect`, and so records whether the option had gone by then. A menu
  // that closed afterwards would give `[false]`, and a choice that never ran an empty list.
  const seen: boolean[] = [];
  await render(
    <MenuPop selected="Week">
      <MenuOption onSelect={() => seen.push(screen.queryByText('Month') === null)}>
        Month
      </MenuOption>
    </MenuPop>,
  );
  await userEvent.press(screen.getByText('Week'));
  await userEvent.press(screen.getByText('Month'));
  expect(seen).toEqual([true]);
});

/**
 * Both modals want the same window. The second is wanted all along, and the first holds a menu.
 */
const Two = ({ isFirstOpen }: { isFirstOpen: boolean }) => (
  <>
    <ModalLayout modalVisible={isFirstOpen} changeVisibility={() => {}}>
      <MenuPop selected="First">
        <MenuOption>Month</MenuOption>
      </MenuPop>
    </ModalLayout>
    <ModalLayout modalVisible changeVisibility={() => {}}>
      <Text>Second</Text>
    </ModalLayout>
  </>
);

test('on an iPhone modals of one window take turns, and go after those that they hold', async () => {
  // Set before the first render, since the turns are taken on this system alone.
  jest.replaceProperty(device, 'system', 'ios');
  const shown = () => ['First', 'Month', 'Second'].filter((text) => screen.queryByText(text));
  const { rerender } = await render(<Two isFirstOpen />);
  await userEvent.press(await screen.findByText('First'));
  expect(shown()).toEqual(['First', 'Month']);

  // Real timers serve the opening; from here on the clock stands still, so the moment before
  // anything has left can be looked at.
  jest.useFakeTimers();
  await rerender(<Two isFirstOpen={false} />);
  // The menu is gone, but the first modal must outstay it, and the second still waits.
  expect(shown()).toEqual(['First']);
  // The menu and then its modal leave one after the other. At up to 600 ms each that is 1200 ms,
  // well within this step.
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(shown()).toEqual(['Second']);
  jest.useRealTimers();
});

test('a tap beside a dialog closes it, unless somebody types in it', async () => {
  const close = jest.fn();
  const inUse = jest.spyOn(TextInput.State, 'currentlyFocusedInput');
  // Empty objects will do, because the fields need to differ in identity and nothing else.
  const [beneath, own] = [{}, {}] as ReturnType<typeof TextInput.State.currentlyFocusedInput>[];
  const tapBeside = async (field: typeof own) => {
    inUse.mockReturnValue(field);
    const backdrop = screen.getByLabelText('Close');
    // The start of the touch is sent before the press, in the order in which a phone delivers
    // them.
    await fireEvent(backdrop, 'startShouldSetResponderCapture');
    await fireEvent.press(backdrop);
  };
  // Set before the dialog appears: this field had the focus already, so it does not count as
  // typing in the dialog, and the last tap closes.
  inUse.mockReturnValue(beneath);
  await render(
    <Dialog onClose={close}>
      <Text>Sure?</Text>
    </Dialog>,
  );
  await tapBeside(own);
  expect(close).not.toHaveBeenCalled();
  await tapBeside(beneath);
  expect(close).toHaveBeenCalledTimes(1);
  inUse.mockRestore();
});
