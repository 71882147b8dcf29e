import type { Splash } from './splash';

export const splash: Splash = {
  hide() {
    const element = globalThis.document?.getElementById('splash');
    const fade = element?.animate({ opacity: 0 }, { duration: 250, fill: 'forwards' });
    if (fade) fade.onfinish = () => element?.remove();
  },
};
