import type { BackKey } from './backKey';
import { showDialog } from './dialog.web';
import { phone } from './phone.web';

const listeners: (() => boolean)[] = [];

function hear(event: KeyboardEvent) {
  // As on a phone, an open modal or alert takes the key itself.
  const taken = document.querySelector('dialog[open], [aria-modal="true"]');
  if (event.key !== 'Escape' || event.defaultPrevented || taken) return;
  listeners.toReversed().some((listener) => listener());
}
// On the way down, since text fields keep their keys from everything above them.
globalThis.document?.addEventListener('keydown', hear, { capture: true });

export const backKey: BackKey = {
  onPress(listener) {
    listeners.push(listener);
    return () => {
      const index = listeners.lastIndexOf(listener);
      if (index >= 0) listeners.splice(index, 1);
    };
  },
  exitApp() {
    phone.close();
    if (!globalThis.document) return;
    const buttons = [{ text: 'Open again', onPress: () => phone.foreground() }];
    showDialog({ title: 'The app is closed.', buttons, page: true }, () => {});
  },
};
