import { AppRegistry, type RootTag } from 'react-native';
import type { registerRoot as Register } from './root';

export const registerRoot: typeof Register = (name, load) => {
  AppRegistry.registerComponent(name, load);
  // React Native's type knows phones only; in a browser the tag is the page's element.
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication(name, { rootTag, initialProps: {} });
};
