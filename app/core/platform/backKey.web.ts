import type { BackKey } from './backKey';
import { showDialog } from './dialog.web';
import { phone } from './phone.web';

const listeners: (() => boolean)[] = [];

/** Modals close when the key is let go; by then whoever took it may have uncovered or opened one. */
let isForModal = false;

function press(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.defaultPrevented) return;
  // As on a phone, an open alert or modal takes the key itself.
  const alert = document.querySelector('dialog[open]');
  isForModal = !alert && document.querySelector('[aria-modal="true"]') !== null;
  if (alert || isForModal) return;
  // Or the key would also close the dialog that it has brought up.
  if (listeners.toReversed().some((listener) => listener())) event.preventDefault();
}
function release(event: KeyboardEvent) {
  if (event.key === 'Escape' && !isForModal) event.stopPropagation();
}
// On the way down, since text fields keep their keys from everything above them.
globalThis.document?.addEventListener('keydown', press, { capture: true });
globalThis.document?.addEventListener('keyup', release, { capture: true });

export const backKey: BackKey = {
  onPress(listener) {
    listeners.push(listener);
    return () => {
      const index = listeners.lastIndexOf(listener);
      if (index >= 0) listeners.splice(index, 1);
    };
  },
  canExit: true,
  exitApp() {
    phone.close();
    if (!globalThis.document) return;
    const buttons = [{ text: 'Open again', onPress: () => phone.foreground() }];
    showDialog({ title: 'The app is closed.', buttons, page: true }, () => {});
  },
};
