/*
 * Records the block as a flag on `phone`, while the cover itself is drawn by the `screenCover`
 * that phones use.
 */
import { phone } from './phone.web';
import type { ScreenCapture } from './screenCapture';
import { screenCover } from './screenCover';

export const screenCapture: ScreenCapture = {
  configure: async (options) => screenCover.configure(options),
  async block(coverColor) {
    phone.screenCaptureBlocked = true;
    screenCover.use(coverColor);
  },
  async allow() {
    phone.screenCaptureBlocked = false;
    screenCover.use(null);
  },
};
