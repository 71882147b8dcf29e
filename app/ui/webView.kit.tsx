/*
 * Opens any typed address in a web view and prints what comes back from it: messages, failures and
 * the address of the current page. The injected script posts a greeting, so the way from page to
 * app can be seen to work. Going back runs through the view's handle, the rest through state.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { signedInSites, wpRoot } from '../core/config/servers';
import { WebView, type WebViewHandle } from '../core/platform/web/webView';
import { DefaultHeader } from './DefaultHeader';
import { FormButton } from './FormButton';
import { InputText } from './inputs/InputText';
import { Screen } from './Screen';
import { Small } from './text';
import { SPACE } from './theme';

const home = `${wpRoot}/`;

/** A small browser that shows what a screen around a web view is told. */
export function WebViewKit() {
  const view = useRef<WebViewHandle>(null);
  // Kept apart from the text of the field, so that typing loads nothing until Open copies the
  // address over. In the other direction onPage writes only to the field, which then follows the
  // page without loading it again.
  const [target, setTarget] = useState({ uri: home });
  const [address, setAddress] = useState(home);
  const [said, setSaid] = useState('The page has said nothing');
  return (
    <Screen>
      <DefaultHeader />
      <View style={{ padding: SPACE.md, gap: SPACE.sm }}>
        <InputText label="Address" value={address} onChangeText={setAddress} />
        <View style={{ flexDirection: 'row', gap: SPACE.sm }}>
          <FormButton label="Open" onPress={() => setTarget({ uri: address })} />
          <FormButton label="Page before" onPress={() => view.current?.goBack()} />
        </View>
        <Small>{said}</Small>
      </View>
      <WebView
        ref={view}
        target={target}
        own={signedInSites}
        onMessage={(text) => setSaid(`The page has said ${text}`)}
        onError={() => setSaid('No page came')}
        onPage={setAddress}
        script="window.ReactNativeWebView.postMessage('hello')"
      />
    </Screen>
  );
}
