/*
 * Shows one web page below a bar with a Close button. The outer component keys the inner one by
 * address, so a new address discards the old target and back state. Inside, each page the web view
 * reports decides whether the back key steps back in the page or closes the screen.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { type ComponentProps, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { URLEquals } from '../../core/platform/web/webBridge';
import type { WebViewHandle } from '../../core/platform/web/webView';
import { Screen } from '../Screen';
import { ToolButton } from '../ToolButton';
import { COLORS } from '../theme';
import { useGoBack } from '../useGoBack';
import { useBackInPage } from './useBackInPage';
import { WebPage } from './WebPage';

interface Props extends Omit<ComponentProps<typeof WebPage>, 'target' | 'ref'> {
  url: string;
  headers?: Record<string, string>;
}

/** A page that steers nothing, under a bar that closes it. Another address opens it afresh. */
export const PageUnderBar = (props: Props) => <Page key={props.url} {...props} />;

function Page({ url, headers, ...page }: Props) {
  const goBack = useGoBack();
  const view = useRef<WebViewHandle>(null);
  // WebPage tells targets apart by identity, and an object made anew with each drawing would make
  // it drop the address it is retrying. Headers that change under the same address are therefore
  // not taken up.
  const [target] = useState({ uri: url, headers });
  const setGoesBack = useBackInPage(view);
  return (
    <Screen>
      <View style={styles.bar}>
        <ToolButton label="Close" isFree onPress={goBack}>
          <Ionicons name="close" size={27} color="white" />
        </ToolButton>
      </View>
      <WebPage
        {...page}
        ref={view}
        target={target}
        onPage={(address, canGoBack) => setGoesBack(canGoBack && !URLEquals(address, url))}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { height: 48, justifyContent: 'center', backgroundColor: COLORS.blueDark },
});
