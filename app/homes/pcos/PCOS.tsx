/*
 * Draws the PCOS home from the tables beside it: a pathway, a strip of posts, the trackers, and a
 * row of chips with the list of the chosen one beneath. The tables hold tokens, which are turned
 * into texts here through t. The only state is the keyword of the chosen chip; the list follows
 * from it at each render. Rows picks the component that fits the group.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { open } from '../../core/navigation/navigationRef';
import { SERVICE_IDS } from '../../core/store';
import { ArticleBox } from '../../ui/reading/ArticleBox';
import { CircleIcons } from '../../ui/reading/CircleIcons';
import { FoldingText } from '../../ui/reading/FoldingText';
import { Heading } from '../../ui/reading/Heading';
import { ImgText } from '../../ui/reading/ImgText';
import { SubHead } from '../../ui/reading/SubHead';
import { TileStrip } from '../../ui/reading/TileStrip';
import { SPACE } from '../../ui/theme';
import { HomeBody } from '../editions/EditionHome';
import type { HomeSection } from '../editions/homeTable';
import { WelcomeHeader } from '../frame/WelcomeHeader';
import { homeTabs } from '../tabs';
import { type DiscoverGroup, discoverTable, posts, trackers } from './tables';
import { type PcosToken, pcosTexts } from './texts';

/**
 * Stands outside the component, so HomeBody gets the same array at each render.
 */
const today: HomeSection[] = [{ kind: 'pathway', service: SERVICE_IDS.WOMEN_WELLNESS }];

/** The home of the PCOS edition: what to know, what to track, and what to read next. */
export function PCOS() {
  const t = usePageTexts(pcosTexts);
  // Has to start with a keyword that discoverTable holds, or no list shows until a chip is
  // pressed.
  const [selected, select] = useState('articles');
  // The state is a plain string, so for the compiler the search may find nothing; hence the check
  // before Rows.
  const group = discoverTable.find(({ keyword }) => keyword === selected);
  return (
    <WelcomeHeader bottomTabs={homeTabs.experts} tagLine="Get Emotional Care & Counseling">
      <HomeBody sections={today} />
      <Heading text="Understanding PCOS" />
      <TileStrip gap={15}>
        {posts.map(({ caption, img, target }) => (
          <ImgText
            key={img.uri}
            issue={typeof caption === 'string' ? caption : t[caption.token]}
            img={img}
            width={150}
            height={130}
            onPress={() => open(target)}
          />
        ))}
      </TileStrip>
      <Heading text="Trackers" />
      <View style={styles.circles}>
        {trackers.map(({ token, ...item }) => (
          <CircleIcons key={token} title={t[token]} item={item} style={styles.circle} />
        ))}
      </View>
      <Heading text="Discover" />
      <TileStrip gap={0}>
        {discoverTable.map((item) => (
          <SubHead
            key={item.keyword}
            selected={selected}
            item={item}
            handleTypeChange={() => select(item.keyword)}
          />
        ))}
      </TileStrip>
      <View style={styles.rows}>{group && <Rows group={group} t={t} />}</View>
    </WelcomeHeader>
  );
}

/**
 * Takes t from PCOS instead of calling the hook again, so the list and the page share one set of
 * texts.
 */
function Rows({ group, t }: { group: DiscoverGroup; t: Record<PcosToken, string> }) {
  // Comparing the keyword also tells the compiler which kind of rows data holds. Tips bring a
  // picture and its size along in the rest, while questions have neither.
  if (group.keyword === 'tips' || group.keyword === 'faq') {
    return group.data.map(({ langTokenTitle, langTokenPara, ...picture }) => (
      <FoldingText
        // A tip that stands open must not leave a question open.
        key={`${group.keyword} ${langTokenTitle}`}
        title={t[langTokenTitle]}
        para={t[langTokenPara]}
        {...picture}
      />
    ));
  }
  // What is left of a row after the three named fields is its target, ready for open. A further
  // field on ArticleRow has to be taken out here as well, or it would travel along into open.
  return group.data.map(({ langToken, duration, img, ...target }) => (
    <ArticleBox
      key={langToken}
      image={img}
      articleTitle={t[langToken]}
      duration={duration}
      title="PCOS"
      onPress={() => open(target)}
    />
  ));
}

const styles = StyleSheet.create({
  circles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  circle: { margin: 10 },
  rows: { paddingHorizontal: SPACE.lg },
});
