import CookieManager from '@preeternal/react-native-cookie-manager';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
} from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { WebView as Native } from 'react-native-webview';
import { links } from '../links';
import { useWebLoad } from './useWebLoad';
import { isOn, once, onlyOn } from './webBridge';

/** What a view shows: an address, or a text with the address that its links begin at. */
export type WebTarget =
  | {
      uri: string;
      headers?: Record<string, string>;
      /**
       * The way back leads to the page on show. Only for an address that is new to the view: phones do
       * not load one twice.
       */
      isNext?: boolean;
    }
  | { html: string; baseUrl: string };

export interface WebViewHandle {
  goBack(): void;
  /** Runs in the open page if it is of that site at that very moment. Secrets go this way only. */
  run(site: string, script: string): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  /**
   * Where the app sends the view; never where a page has gone by itself. Hold it in state: each new
   * object loads in a fresh view, though its address be the same.
   */
  target: WebTarget;
  /**
   * Sites that may steer the app, as `isOn` reads them. Pages of others get no script and are not heard.
   */
  own?: readonly string[];
  /** Runs once in every page of these sites. Constant, and without secrets. */
  script?: string;
  /** What a page of these sites posts through `window.ReactNativeWebView`; frames inside it are not heard. */
  onMessage?: (text: string) => void;
  /**
   * Whether to follow a link. Answers at once: whatever it leads to, such as another screen, starts
   * afterwards. Phones do not ask about every load, so nothing that must be safe may rest on it.
   */
  mayLoad?: (url: string) => boolean;
  /** Where the view is now, also when a page changes its address without a load. */
  onPage?: (url: string, canGoBack: boolean) => void;
  /** From 0 to 1, which can come twice. */
  onProgress?: (progress: number, url: string) => void;
  /** No page came, and none is on show. An answer such as 404 is a page. */
  onError?: (url: string) => void;
  /** No page came, and the one before is still there with all that is written in it. Only on iPhones. */
  onDeadLink?: () => void;
  /** How much of the page is scrolled past, from 0 to 1. */
  onScroll?: (part: number) => void;
  /** Keeps nothing, and is not signed in anywhere. On Android this signs the other views out, too. */
  isPrivate?: boolean;
  /** iPhones: a swipe goes back in the page. For a view without a screen beneath it. */
  swipesBack?: boolean;
}

const isAndroid = () => Platform.OS === 'android';

export function WebView({ target, ...rest }: WebViewProps) {
  const load = useWebLoad(target);
  const isClean = useCleanCookies(isAndroid() && rest.isPrivate === true);
  if (!isClean) return null;
  return (
    // Android's web views do not shrink by themselves when the keyboard opens.
    <KeyboardAvoidingView
      behavior="padding"
      automaticOffset
      enabled={isAndroid()}
      style={styles.frame}
    >
      <Page key={load.key} {...rest} target={load.target} />
    </KeyboardAvoidingView>
  );
}

/** All views of an Android app share what pages store: a private one finds nothing and leaves nothing. */
function useCleanCookies(isWanted: boolean) {
  const [isClean, setClean] = useState(!isWanted);
  useEffect(() => {
    if (!isWanted) return;
    const clear = () => CookieManager.clearAllStores().catch(() => {});
    void clear().then(() => setClean(true));
    return () => void clear();
  }, [isWanted]);
  return isClean;
}

function Page({ ref, target, own = [], script, onMessage, mayLoad, ...on }: WebViewProps) {
  const view = useRef<Native<object>>(null);
  const hasPage = useRef(false);
  const [crashes, setCrashes] = useState(0);
  const injected = script && onlyOn(own, once(script));

  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    run: (site, code) => view.current?.injectJavaScript(onlyOn([site], code)),
  }));

  // Android names the sender's bare origin. A very old web view names the address of the whole page,
  // even if a frame inside it speaks.
  const isOurs = (url: string) =>
    isOn(own, url) && (!isAndroid() || /^https?:\/\/[^/]+$/.test(url));

  function scrolled({ nativeEvent: page }: NativeSyntheticEvent<NativeScrollEvent>) {
    const hidden = page.contentSize.height - page.layoutMeasurement.height;
    on.onScroll?.(Math.min(1, Math.max(0, page.contentOffset.y / Math.max(1, hidden))));
  }

  return (
    <Native<object>
      key={crashes}
      ref={view}
      source={target}
      // Links of other kinds ("tel:") would open before anybody is asked.
      originWhitelist={['*']}
      // A link that wants a new window would leave the app, and might come back to it as a link.
      setSupportMultipleWindows={false}
      sharedCookiesEnabled={!on.isPrivate}
      thirdPartyCookiesEnabled={!on.isPrivate}
      incognito={on.isPrivate}
      allowsBackForwardNavigationGestures={on.swipesBack}
      allowsFullscreenVideo
      hideKeyboardAccessoryView
      setBuiltInZoomControls={false}
      mediaCapturePermissionGrantType="deny"
      injectedJavaScriptBeforeContentLoaded={injected}
      injectedJavaScript={injected}
      onMessage={
        onMessage &&
        (({ nativeEvent: { url, data } }) => {
          if (isOurs(url)) onMessage(data);
        })
      }
      // iPhones also ask about the frames inside a page.
      onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
        (isTopFrame === false && /^(http|about)/.test(url)) || (mayLoad?.(url) ?? true)
      }
      onNavigationStateChange={({ url, canGoBack }) => on.onPage?.(url, canGoBack)}
      onLoad={() => {
        hasPage.current = true;
      }}
      // Where a first load turns out to be a file, Android has no address.
      onLoadProgress={({ nativeEvent: { progress, url } }) => on.onProgress?.(progress, url ?? '')}
      onError={(event) => {
        // The library would cover the page with an error text of its own.
        event.preventDefault();
        if (hasPage.current && !isAndroid()) return on.onDeadLink?.();
        const url = event.nativeEvent.url || ('uri' in target ? target.uri : target.baseUrl);
        // "tel:" and the like are no page, and leave the one on show as it is.
        if (url.startsWith('http')) on.onError?.(url);
      }}
      onScroll={on.onScroll && scrolled}
      // Android fetches files by itself, iPhones leave them to the browser.
      onFileDownload={({ nativeEvent }) => void links.open(nativeEvent.downloadUrl).catch(() => {})}
      onRenderProcessGone={() => setCrashes(crashes + 1)}
      onContentProcessDidTerminate={() => view.current?.reload()}
    />
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
