/*
 * Plays a talk through on a mocked Android module, once for each of the two ways to end it, and
 * expects the loudspeaker off after both.
 */
import { NativeModules, Platform } from 'react-native';
import { voice } from '../voice.ts';
import { callSound } from './callSound';

// Can be empty: on Android `speakAloud` returns before it needs this library.
jest.mock('expo-audio', () => ({}));

test('no talk leaves the loudspeaker on, which Android would prefer to headphones from then on', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  let isAloud = false;
  NativeModules.RNCallKeep = {
    speakAloud(isOn: boolean) {
      isAloud = isOn;
    },
  };
  for (const end of [voice.end, callSound.end]) {
    voice.begin();
    expect(isAloud).toBe(true);
    end();
    expect(isAloud).toBe(false);
  }
});
