import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

/** Keeps the screen from going dark. A phone that cannot goes on without. */
export function keepAwake(isOn: boolean): void {
  // First in any case: the library does nothing twice, though Android's window be a new one by now.
  deactivateKeepAwake().catch(() => {});
  if (isOn) activateKeepAwakeAsync().catch(() => {});
}
