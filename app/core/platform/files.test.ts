/*
 * Checks that a stored address follows the app's folder on an iPhone and stays as it is on
 * Android.
 */
import { files } from './files.ts';

const folder = (id: string) =>
  `file:///var/mobile/Containers/Data/Application/${id}/Library/Caches/`;
const mockCache = folder('NEW');
jest.mock('expo-file-system', () => ({
  Paths: {
    // A getter, since Jest lifts the mock above `mockCache`, which has no value yet when
    // `files.ts` loads.
    get cache() {
      return { uri: mockCache };
    },
  },
  File: class {
    readonly uri: string;
    constructor(uri: string) {
      this.uri = uri;
    }
    get exists() {
      return this.uri.startsWith(mockCache) || this.uri.startsWith('file:///data/');
    }
  },
}));

test.each([
  ['after an update of an iPhone’s app', `${folder('OLD')}a/b.jpg`, `${mockCache}a/b.jpg`],
  ['on Android', 'file:///data/user/0/app/cache/b.jpg', 'file:///data/user/0/app/cache/b.jpg'],
])('a kept file is found %s', async (_, uri, now) => {
  expect(await files.open(uri)).toMatchObject({ uri: now });
});
