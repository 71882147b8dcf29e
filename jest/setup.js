// The browser facilities that the app's browser halves use and that Node lacks.
const page = new URL('http://localhost/?app=org.zevanor.quelmo.app');
/** As in a browser, entries are the object's own properties. */
class Storage {
  getItem(key) {
    return Object.hasOwn(this, key) ? this[key] : null;
  }
  setItem(key, value) {
    this[key] = String(value);
  }
  removeItem(key) {
    delete this[key];
  }
  clear() {
    for (const key of Object.keys(this)) delete this[key];
  }
}
const localStorage = new Storage();
for (const [name, value] of Object.entries({ location: page, localStorage })) {
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
}

// The libraries' own stand-ins for their native code.
require('react-native-gesture-handler/jestSetup');
// Asked for by the gesture handler, but not there in the browser half that tests run on.
jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));
require('react-native-reanimated').setUpTests();
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);

// Menus open beside the element that was pressed, which asks the view for its place.
const { View } = require('react-native');
View.prototype.measure.mockImplementation((done) => done(0, 0, 100, 40, 0, 0));
View.prototype.measureInWindow.mockImplementation((done) => done(0, 0, 100, 40));
