import { useQuery } from '@tanstack/react-query';
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { platformSite } from '../../core/config/servers';
import { useParams } from '../../core/navigation/useParams';
import { store } from '../../core/store';
import { homeTabs } from '../../homes';
import { BottomNav } from '../../ui/BottomNav';
import { Loaded } from '../../ui/Loaded';
import { LoadingFullScreen } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { useGoBack } from '../../ui/useGoBack';
import { WebPage } from '../../ui/web/WebPage';
import { useOpenForPage, usePageMessages } from '../bridge/usePageMessages';
import { getPlatformToken } from './api';
import { platformPage } from './platformPage';

/** One for both: the token's way and the page's. */
const loader = <LoadingFullScreen text="Loading your data" />;

/** The interactive tools, with the user signed in to them. */
export function ExternalApp() {
  const { slugPath, url } = useParams<'ExternalApp'>();
  return (
    <Screen>
      <View style={styles.page}>
        {/* Another page for the open screen is a new opening. */}
        <Opening key={`${slugPath} ${url}`} slugPath={slugPath} url={url} />
      </View>
      <BottomNav tabs={homeTabs.therapy} active="Home" />
    </Screen>
  );
}

interface Page {
  slugPath: string;
  url?: string;
}

function Opening(page: Page) {
  const query = useQuery({
    // A token is for one opening. What the user writes in a tool must not be lost to a newer one.
    queryKey: ['external-app', useId()],
    queryFn: getPlatformToken,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });
  return (
    <Loaded query={query} waiting={loader}>
      {({ token }) => <Tool {...page} token={token} />}
    </Loaded>
  );
}

function Tool({ slugPath, url, token }: Page & { token: string }) {
  const [target] = useState(() => {
    const language = store.getState().language.prefix || 'en';
    return { uri: platformPage(slugPath, { token, language, url }) };
  });
  const openForPage = useOpenForPage();
  const goBack = useGoBack();
  const onMessage = usePageMessages(({ action, screen, params }) => {
    if (action === 'navigate') openForPage(screen, params);
    if (action === 'exit') goBack();
  });
  return <WebPage target={target} loader={loader} own={[platformSite]} onMessage={onMessage} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
});
