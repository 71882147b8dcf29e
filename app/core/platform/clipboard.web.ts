import type { Clipboard } from './clipboard';
import { phone } from './phone.web';

export const clipboard: Clipboard = {
  async copy(text) {
    phone.clipboard = text;
    // Tests of plain modules run without a browser.
    await navigator.clipboard?.writeText(text);
  },
};
