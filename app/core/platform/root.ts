import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Registers the app's root component; the phone draws it as soon as the code has run. */
export function registerRoot(name: string, load: () => ComponentType) {
  AppRegistry.registerComponent(name, load);
  // The generated native projects ask for this name.
  AppRegistry.registerComponent('main', load);
}
