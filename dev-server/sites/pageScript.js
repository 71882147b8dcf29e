// Stands first in every page that the app shows in a frame, which takes the place of a phone's web view.
// It tells the app what a web view would tell, and runs what the app would put into the page.
(() => {
  // Opened in a tab of its own, as in the system's browser.
  if (window === top) return;
  const tell = (news) => top.postMessage(news, '*');
  window.ReactNativeWebView = {
    postMessage: (data) => tell({ type: 'message', data: String(data) }),
  };
  // A frame inside a page has the channel too, but a web view tells nothing else of it.
  if (parent !== top) return;

  addEventListener('message', (event) => {
    if (event.source !== top || !event.data.run) return;
    event.stopImmediatePropagation();
    // In the page's own scope, where a web view runs it.
    // biome-ignore lint/security/noGlobalEval: this is what it is for
    // biome-ignore lint/complexity/noCommaOperator: called by another name it runs in the global scope
    (0, eval)(event.data.run);
  });
  navigation.addEventListener('navigate', (event) => {
    const { url, sameDocument } = event.destination;
    const isWithin = sameDocument || event.formData || event.navigationType === 'traverse';
    if (isWithin || !event.cancelable) return;
    event.preventDefault();
    tell({ type: 'ask', url, replaces: event.navigationType === 'replace' });
  });
  navigation.addEventListener('currententrychange', () =>
    tell({ type: 'page', url: location.href }),
  );
  // A phone's back key is the app's, wherever the user has touched last. The app may take this page
  // away at once, and the browser would wait for ever for the end of the press.
  addEventListener(
    'keydown',
    ({ key }) => key === 'Escape' && setTimeout(tell, 0, { type: 'back' }),
  );
  addEventListener('load', () => tell({ type: 'end', url: location.href }));
  tell({ type: 'start', url: location.href });
})();
