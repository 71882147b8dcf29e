/*
 * Shows a modal question on the browser's own dialog element. `showDialog` builds the dialog with
 * its styles inside, so they leave the page together with it. A click on a button and the Escape
 * key both end in the same click handler, which closes the dialog, tells the owner and then does
 * the button's work.
 */
import type { AlertButton } from './alert';

const css = `
dialog.system {
  box-sizing: border-box; width: min(320px, calc(100% - 48px)); padding: 24px 24px 12px;
  border: 0; border-radius: 20px; background: #fff; color: #111827;
  font: 14px/1.5 Poppins-Regular, sans-serif; box-shadow: 0 16px 48px #11182740;
}
dialog.system.page {
  width: 100%; height: 100%; max-width: none; max-height: none; border-radius: 0;
  box-shadow: none; place-content: center; text-align: center;
}
dialog.system.page[open] { display: grid; }
dialog.system::backdrop { background: #11182766; }
dialog.system h2 { margin: 0 0 8px; font: 17px/1.4 Poppins-Bold, sans-serif; }
dialog.system p { margin: 0 0 8px; color: #4b5563; white-space: pre-line; }
dialog.system menu { display: flex; flex-wrap: wrap; justify-content: end; gap: 4px; margin: 8px 0 0; padding: 0; }
dialog.system.page menu { justify-content: center; }
dialog.system button {
  min-width: 64px; min-height: 44px; padding: 0 12px; border: 0; border-radius: 12px;
  background: none; color: #0f67fe; font: 14px Poppins-Bold, sans-serif; cursor: pointer;
}
dialog.system button:focus-visible { outline: 2px solid #9ec2ff; }
dialog.system button:hover { background: #f2f5f9; }
dialog.system button.cancel { color: #4b5563; }
dialog.system button.destructive { color: #c81e1e; }
`;

function element<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  props: Partial<HTMLElementTagNameMap[Tag]> = {},
  ...children: Node[]
) {
  const node = Object.assign(document.createElement(tag), props);
  node.append(...children);
  return node;
}

/**
 * Keeps the ids of title and text apart when several dialogs are open at once.
 */
let count = 0;

/** A dialog of the phone itself. The browser keeps it above everything that the app draws. */
export function showDialog(
  content: { title: string; text?: string; buttons: AlertButton[]; page?: boolean },
  onClose: () => void,
) {
  const { title, text = '', buttons, page } = content;
  const id = `dialog-${++count}`;
  const actions = buttons.map((button) =>
    element('button', {
      textContent: button.text,
      className: button.style ?? 'default',
      onclick() {
        // The dialog is gone and its owner told before the button's own work starts, so that work
        // can open another dialog.
        dialog.remove();
        onClose();
        button.onPress?.();
      },
    }),
  );
  const dialog = element(
    'dialog',
    { className: page ? 'system page' : 'system', role: 'alertdialog' },
    element('style', { textContent: css }),
    element('h2', { id, textContent: title }),
    element('p', { id: `${id}-text`, textContent: text, hidden: !text }),
    element('menu', {}, ...actions),
  );
  dialog.setAttribute('aria-labelledby', id);
  dialog.setAttribute('aria-describedby', `${id}-text`);
  dialog.onkeydown = (event) => {
    if (event.key !== 'Escape') return;
    // As on a phone, a question without a way out has to be answered.
    event.preventDefault();
    const cancel = buttons.findIndex(({ style }) => style === 'cancel');
    // A single button is pressed whatever its style. Of several, the one styled 'cancel' is;
    // without one, `findIndex` gives -1, no button is found there and the dialog stays open.
    actions[actions.length === 1 ? 0 : cancel]?.click();
  };
  document.body.append(dialog);
  // Throws for a dialog that is not in the document yet, so it has to be appended first.
  dialog.showModal();
}
