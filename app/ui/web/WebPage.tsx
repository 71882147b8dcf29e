import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { URLEquals } from '../../core/platform/web/webBridge';
import { type WebTarget, WebView, type WebViewProps } from '../../core/platform/web/webView';
import { ErrorFallback } from '../ErrorFallback';
import { LoadingFullScreen } from '../loaders';
import { showSnackbar } from '../snackbar';
import { FILL } from '../theme';
import { useFollowLink } from './useFollowLink';

interface Props extends Omit<WebViewProps, 'target'> {
  /** Without one yet, only the loader shows. */
  target: WebTarget | undefined;
  /** What shows over a page that loads. */
  loader?: ReactElement;
  /** Whether the loader shows for the first page only. */
  loadsOnce?: boolean;
  /** Shows the loader for another reason. */
  isWaiting?: boolean;
}

const FAILURE = 'We ran into some issues while loading this page.';

/** An address of any other kind would end the app on an iPhone. */
const canOpen = (target: WebTarget) => !('uri' in target) || /^https?:/i.test(target.uri);

/**
 * A web view that shows when it loads and when it has failed. With `onError` the caller shows the failure.
 * Links to pages are followed, others leave the app, unless `mayLoad` says otherwise.
 */
export function WebPage({
  target: first,
  loader = <LoadingFullScreen />,
  loadsOnce = false,
  isWaiting = false,
  mayLoad,
  onProgress,
  onError,
  onDeadLink = () => showSnackbar(FAILURE),
  ...view
}: Props) {
  const [again, setAgain] = useState({ first, target: first });
  const target = again.first === first ? again.target : first;
  const [isLoading, setLoading] = useState(true);
  const [failed, setFailed] = useState<WebTarget>();
  const followLink = useFollowLink();
  if (failed || (target && !canOpen(target))) {
    const retry = () => {
      setAgain({ first, target: failed ?? target });
      setFailed(undefined);
      setLoading(true);
    };
    return <ErrorFallback message={FAILURE} action={{ action: retry }} />;
  }
  function keepFailed(url: string) {
    const isWhole = target && 'uri' in target && URLEquals(target.uri, url);
    setFailed(isWhole ? target : { uri: url });
  }
  return (
    <View style={styles.page}>
      {target && (
        <WebView
          {...view}
          target={target}
          mayLoad={mayLoad ?? followLink}
          onProgress={(part, url) => {
            if (part === 1) setLoading(false);
            else if (part < 0.5 && !loadsOnce) setLoading(true);
            onProgress?.(part, url);
          }}
          onError={onError ?? keepFailed}
          onDeadLink={() => {
            setLoading(false);
            onDeadLink();
          }}
        />
      )}
      {(isLoading || isWaiting) && <View style={styles.veil}>{loader}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Not every page tells when it is done, and it can be used before.
  veil: { ...FILL, backgroundColor: 'rgba(255, 255, 255, 0.4)', pointerEvents: 'none' },
});
