/*
 * Fades the page's splash element out over 250 ms, then removes it; later calls find none and
 * return.
 */
import type { Splash } from './splash';

export const splash: Splash = {
  hide() {
    const element = globalThis.document?.getElementById('splash');
    if (!element) return;
    // What shows through can be pressed.
    element.style.pointerEvents = 'none';
    const fade = element.animate({ opacity: 0 }, { duration: 250, fill: 'forwards' });
    fade.onfinish = () => element.remove();
  },
};
