import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the screen from going dark. A phone that cannot goes on without. */
export const keepAwake = (isOn: boolean): void =>
  void (isOn ? activateKeepAwakeAsync() : deactivateKeepAwake()).catch(() => {});
