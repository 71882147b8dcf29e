import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { useWebLoad } from './useWebLoad';
import { isOn, once, onlyOn } from './webBridge';
import type { WebViewProps } from './webView';

export function WebView({ target, ...rest }: WebViewProps) {
  const load = useWebLoad(target);
  return <Page key={load.key} {...rest} target={load.target} />;
}

/** What the script tells that the local server puts first into every page. */
interface News {
  type: 'start' | 'page' | 'end' | 'redirect' | 'ask' | 'message' | 'scroll' | 'back';
  url: string;
  data: string;
  /** The address asked for takes the place of the page in the history. */
  replaces?: boolean;
  /** No page shows any more, though a phone would still show the one before. */
  isRedirect?: boolean;
}

/** The same for a text, as far as it matters there. */
const newsOfText = `<script>
onscroll = () => {
  const { scrollTop: y, scrollHeight: h } = document.documentElement;
  top.postMessage({ type: 'scroll', data: y / Math.max(1, h - innerHeight) }, '*');
};
onclick = (event) => {
  const link = event.target.closest('a[href]');
  if (!link) return;
  event.preventDefault();
  top.postMessage({ type: 'ask', url: link.href }, '*');
};
</script>`;

const WORD_MS = 300;

function Page({ ref, target, own = [], script, onMessage, mayLoad, ...on }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const pages = useRef<string[]>([]);
  /** How many pages have told that they came, and how many had at the last load. */
  const came = useRef({ now: 0, before: 0 });
  /** The browser hands it to pages of that site only. */
  const run = (site: string, code: string) =>
    frame.current?.contentWindow?.postMessage({ run: onlyOn([site], code) }, site);
  const go = (url = '') => frame.current?.setAttribute('src', url);

  useImperativeHandle(ref, () => ({ goBack: () => go(pages.current.splice(-2)[0]), run }));

  // A later effect could miss the first words of a page that comes at once.
  useLayoutEffect(() => {
    function hear({ origin, source, data: { type, url, data, ...how } }: MessageEvent<News>) {
      if (source !== frame.current?.contentWindow) return;
      if (type === 'message') {
        if (isOn(own, origin)) onMessage?.(data);
      } else if (type === 'scroll') {
        on.onScroll?.(Number(data));
      } else if (type === 'back') {
        document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
      } else if (type === 'redirect') {
        came.current.now += 1;
      } else if (type === 'ask') {
        const page = (mayLoad?.(url) ?? true) ? url : how.isRedirect && pages.current.at(-1);
        if (!page) return;
        if (how.replaces) pages.current.pop();
        go(page);
      } else {
        if (pages.current.at(-1) !== url) pages.current.push(url);
        on.onPage?.(url, pages.current.length > 1);
        if (type === 'page') return;
        if (type === 'start') came.current.now += 1;
        if (script && isOn(own, origin)) run(origin, once(script));
        on.onProgress?.(type === 'end' ? 1 : 0.1, url);
      }
    }
    addEventListener('message', hear);
    return () => removeEventListener('message', hear);
  });

  function loaded() {
    if ('html' in target) return on.onProgress?.(1, target.baseUrl);
    const { now, before } = came.current;
    came.current.before = now;
    if (now > before) return;
    // A page that never came has no script to tell of it. A busy browser hands over the word of one that
    // did only after the load.
    setTimeout(() => {
      if (came.current.now === now && frame.current?.src) on.onError?.(frame.current.src);
    }, WORD_MS);
  }
  const page =
    'uri' in target
      ? { src: target.uri }
      : {
          srcDoc: `<base href="${target.baseUrl}">${newsOfText}${target.html}`,
          // Without an origin of its own an article cannot reach the app's.
          sandbox: 'allow-scripts',
        };
  return (
    <iframe
      ref={frame}
      title="Web page"
      style={{ flex: 1, border: 0, background: 'white' }}
      onLoad={loaded}
      {...page}
      {...(on.isPrivate && { credentialless: true })}
    />
  );
}
