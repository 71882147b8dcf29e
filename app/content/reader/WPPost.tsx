import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { messageOf } from '../../core/http/errors';
import { openFromOutside } from '../../core/navigation/navigationRef';
import { useParams } from '../../core/navigation/useParams';
import { URLEquals } from '../../core/platform/web/webBridge';
import { CompactHeader } from '../../ui/CompactHeader';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { Screen } from '../../ui/Screen';
import { DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';
import { useFollowLink } from '../../ui/web/useFollowLink';
import { WebPage } from '../../ui/web/WebPage';
import { type Post, siteOf, usePost } from './api';
import { decodeEntities } from './entities';
import { preparePage } from './preparePage';

/** Reads an article of a WordPress site. */
export function WPPost() {
  const place = useParams<'WPPost'>();
  const goBack = useGoBack();
  return (
    <Screen>
      <Loaded
        query={usePost(place)}
        failed={(error) => (
          <ErrorFallback message={messageOf(error)} action={{ label: 'Go Back', action: goBack }} />
        )}
      >
        {(post) => (
          <Article
            key={`${place.domain} ${place.postID} ${place.pageID}`}
            post={post}
            site={siteOf(place.domain)}
          />
        )}
      </Loaded>
    </Screen>
  );
}

/** How many steps the progress bar has. */
const STEPS = 20;

function Article({ post, site }: { post: Post; site: string }) {
  // What is being read does not change under the reader's eyes. A newer text is there the next time.
  const [{ title, body }] = useState(post);
  const [target] = useState({ html: preparePage(title, body), baseUrl: site });
  const [step, setStep] = useState(0);
  const followLink = useFollowLink();

  /** Another page opens over the article, where closing it leads back to the line that was read. */
  function mayLoad(url: string): boolean {
    const [page = ''] = url.split('#');
    // To an iPhone the article itself is a page at the site's address.
    const isOther = page.startsWith('http') && !URLEquals(page, site);
    return isOther ? !openFromOutside('WebViewHeader', { url }) : followLink(url);
  }

  return (
    <>
      <CompactHeader />
      <DefaultText size={20} accessibilityRole="header" style={styles.title}>
        {decodeEntities(title)}
      </DefaultText>
      <Animated.View style={[styles.progress, growing, { width: `${(step * 100) / STEPS}%` }]} />
      <WebPage
        target={target}
        mayLoad={mayLoad}
        onScroll={(part) => setStep(Math.round(part * STEPS))}
      />
    </>
  );
}

const growing = { transitionProperty: 'width', transitionDuration: 250 } as const;

const styles = StyleSheet.create({
  title: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.md },
  progress: {
    height: 5,
    backgroundColor: COLORS.blueLight,
  },
});
