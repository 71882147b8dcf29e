import type { alert as Alert } from './alert';
import { showDialog } from './dialog.web';
import { phone } from './phone.web';

/** A browser loses none. */
export function alertsTouched(): void {}

export const alert: typeof Alert = (title, text, buttons = [{ text: 'OK' }]) => {
  const shown = { title, text, buttons };
  phone.alerts.push(shown);
  // Tests of plain modules have no document; they read the phone's list.
  if (!globalThis.document) return;
  showDialog(shown, () => {
    phone.alerts = phone.alerts.filter((other) => other !== shown);
  });
};
