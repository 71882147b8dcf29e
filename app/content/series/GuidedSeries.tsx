/*
 * Turns a `Series` table into a page: an optional banner, a strip of exercises, a strip of things
 * to do, and a row of chips with a list below. Tiles carry their own targets, so the page needs no
 * knowledge of where they lead. The one piece of state is the keyword of the chosen chip. A press
 * on a chip changes it, the matching group is looked up again while drawing, and `Resources` shows
 * that group.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { open } from '../../core/navigation/navigationRef';
import { Picture } from '../../core/platform/picture';
import { WelcomeHeader } from '../../homes';
import { Press } from '../../ui/Press';
import { CircleIcons } from '../../ui/reading/CircleIcons';
import { Heading } from '../../ui/reading/Heading';
import { ImgText } from '../../ui/reading/ImgText';
import { SubHead } from '../../ui/reading/SubHead';
import { TileStrip } from '../../ui/reading/TileStrip';
import { BoldText, DefaultText } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';
import { Resources } from './Resources';
import type { Series } from './table';

/**
 * Used just for a series without a `tagLine`. The fallback is made with `??`, so an empty
 * `tagLine` would count as given and stay empty.
 */
const texts = pageTexts('fitness', { 'chat-tagLine-fitness': 'Get Emotional Care & Counseling' });

/** Draws the series that a table describes. */
export function GuidedSeries({ series }: { series: Series }) {
  const t = usePageTexts(texts);
  const { banner, picture, resourceGroups } = series;
  // Holds a keyword and not the group itself. A series that lacks `articles` would open with no
  // chip chosen and nothing listed until the user presses one.
  const [selected, select] = useState('articles');
  // `find` stops at the first match, so keywords must be unique within a series: of two groups
  // with the same one, the second could not be shown. With no match this is `undefined`, and the
  // list is left out.
  const group = resourceGroups.find(({ keyword }) => keyword === selected);
  // Exercise tiles are keyed by `text` and practice tiles by `content`, so these must differ
  // within a strip. For a practice tile, what remains after taking out `content` and `img` is the
  // target given to `open`.
  return (
    <WelcomeHeader
      bottomTabs={series.bottomTabs}
      tagLine={series.tagLine ?? t['chat-tagLine-fitness']}
    >
      {banner && (
        <Press onPress={() => open(banner.page)} style={styles.banner}>
          <Picture source={banner.picture} style={styles.bannerPicture} />
          <View style={styles.fill}>
            <DefaultText size={15}>Guided Series</DefaultText>
            <BoldText size={banner.size}>{banner.title}</BoldText>
          </View>
        </Press>
      )}
      <Heading text="Exercise:" />
      <TileStrip gap={15}>
        {series.exerciseTiles.map((tile) => (
          <CircleIcons key={tile.text} title={tile.text} item={tile} />
        ))}
      </TileStrip>
      <Heading text="To Do's:" />
      <TileStrip gap={picture.gap}>
        {series.practiceTiles.map(({ content, img, ...target }) => (
          <ImgText
            key={content}
            issue={content}
            img={img}
            width={picture.width}
            height={picture.height}
            onPress={() => open(target)}
          />
        ))}
      </TileStrip>
      <Heading text="Resources:" />
      <TileStrip gap={0}>
        {resourceGroups.map((item) => (
          <SubHead
            key={item.keyword}
            selected={selected}
            item={item}
            handleTypeChange={() => select(item.keyword)}
          />
        ))}
      </TileStrip>
      <View style={styles.resources}>
        {group && <Resources group={group} cardTag={series.cardTag} />}
      </View>
    </WelcomeHeader>
  );
}

/**
 * The banner is 300 wide but gives way to 90% on a narrow screen; `fill` lets its text take what
 * the picture of 80 leaves.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  banner: {
    width: 300,
    maxWidth: '90%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    marginTop: SPACE.lg,
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: '#ff9734ad',
  },
  bannerPicture: { width: 80, height: 80, borderRadius: RADIUS.md },
  resources: { paddingHorizontal: SPACE.lg },
});
