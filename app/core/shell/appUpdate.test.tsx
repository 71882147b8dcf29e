/*
 * Drives the update and time zone offers through a simulated phone, whose fields stand for the
 * store's release, the state of the update, the alerts and the opened links. Each test sets the
 * server's answer or the zone, sends the app away and back where a return matters, and reads the
 * outcome from the phone or the mocked snackbar.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { moveTo } from '../../../jest/timeZone';
import { showSnackbar } from '../../ui/snackbar';
import { device } from '../platform/device';
import { locale } from '../platform/locale';
import { phone } from '../platform/phone.web';
import { check_app_update, useAppUpdates } from './appUpdate';

jest.mock('../../ui/snackbar', () => ({ showSnackbar: jest.fn() }));

const answer = (is_strict: boolean) => {
  global.fetch = jest.fn(async () => Response.json({ is_strict }));
};
beforeEach(() => {
  phone.storeRelease = { applicationId: 'org.zevanor.quelmo.app', version: '7' };
  phone.update = null;
});

test('who has travelled to other hours is offered a restart in passing, and nobody else', async () => {
  moveTo('Europe/Berlin');
  // Clears the mock first, so the count covers this one return only. The spy changes the phone's
  // zone, while the engine's dates keep to Berlin.
  const isOfferedIn = (zone: string) => {
    jest.mocked(showSnackbar).mockClear();
    jest.spyOn(locale, 'timeZone').mockReturnValue(zone);
    phone.background();
    phone.foreground();
    return jest.mocked(showSnackbar).mock.calls.length > 0;
  };
  await renderHook(useAppUpdates);
  // Zurich has Berlin's hours and brings no offer, though its name differs. Tokyo is listed twice
  // because the offer is repeated at each return.
  const zones = ['Europe/Berlin', 'Europe/Zurich', 'Asia/Tokyo', 'Asia/Tokyo', 'Europe/Berlin'];
  expect(zones.map(isOfferedIn)).toEqual([false, false, true, true, false]);
  expect(phone.alerts).toEqual([]);
});

test('an update that may wait is offered once, and restarts the app only when the user says so', async () => {
  answer(false);
  await renderHook(useAppUpdates);
  await waitFor(() => expect(phone.update).toBe('optional'));
  // The finished download only brings up the snackbar. The state stays "optional" until its
  // Restart action is pressed on the line after next.
  phone.finishUpdate();
  expect(phone.update).toBe('optional');
  jest.mocked(showSnackbar).mock.lastCall?.[1]?.action?.onPress();
  expect(phone.update).toBe('installed');

  // Version 7 was stored as offered by the first check, so a second check starts nothing. Version
  // 8 differs from the stored value and is offered.
  phone.update = null;
  await check_app_update();
  expect(phone.update).toBeNull();
  phone.storeRelease = { applicationId: 'org.zevanor.quelmo.app', version: '8' };
  await check_app_update();
  expect(phone.update).toBe('optional');
});

test('on an iPhone one that may wait can be put off, and a strict one is asked for at each return', async () => {
  jest.replaceProperty(device, 'system', 'ios');
  phone.schemes.push('itms-apps');
  answer(false);
  // A version that the tests above haven't offered, or the stored one could suppress the alert.
  phone.storeRelease = { applicationId: 'org.zevanor.quelmo.app', version: '9' };
  await check_app_update();
  expect(phone.alerts.pop()?.buttons.map(({ text }) => text)).toEqual(['Later', 'Update']);

  answer(true);
  await check_app_update();
  // Pressing Update lets insist ask again, and the return at the end of round one raises the alert
  // that round two takes. Its listener and flag last as long as the module, so a test added below
  // would start with them on.
  for (const times of [1, 2]) {
    const { buttons = [] } = phone.alerts.pop() ?? {};
    expect(buttons).toHaveLength(1);
    buttons[0]?.onPress?.();
    expect(phone.opened).toHaveLength(times);
    phone.background();
    phone.foreground();
  }
});
