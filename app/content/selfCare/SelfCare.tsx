/*
 * Lays out three blocks, one below the other: a grid of concerns that can be unfolded, the
 * mindfulness tiles and a strip of journal tiles. The rows come from the tables and hold tokens,
 * which are looked up in the page's texts while drawing. A press on a concern or a mindfulness
 * tile hands a target to `open`; a journal item goes whole to `CircleIcons`. The only state kept
 * here is whether the grid is unfolded.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { open } from '../../core/navigation/navigationRef';
import { homeTabs, WelcomeHeader } from '../../homes';
import { FormButton } from '../../ui/FormButton';
import { CircleIcons } from '../../ui/reading/CircleIcons';
import { Heading } from '../../ui/reading/Heading';
import { ImgText } from '../../ui/reading/ImgText';
import { TileStrip } from '../../ui/reading/TileStrip';
import { COLORS, SPACE } from '../../ui/theme';
import { MindFulTile } from './MindFulTile';
import { concerns, FIRST_CONCERNS, journalItems, mindfulness } from './tables';
import { selfCareTexts } from './texts';

/** What troubles the user, what calms, and what can be written down. */
export function SelfCare() {
  const t = usePageTexts(selfCareTexts);
  // The hook draws the page again when the window changes size, so the tiles follow a rotation. Of
  // the width, `2 * SPACE.lg` goes for the margins and `2 * SPACE.sm` for the two gaps between
  // three tiles. From 330 points of remaining room upwards the side stays at 110; with 300 it is
  // 100. Rounding down keeps three sides from adding up to more than the room.
  const { width } = useWindowDimensions();
  // Folded, `slice(0, 6)` shows six of the 15 concerns; unfolded, the end is `undefined` and
  // `slice` returns them all.
  const [isExpanded, setExpanded] = useState(false);
  // Three stand side by side on the smallest phone, too.
  const side = Math.min(110, Math.floor((width - 2 * SPACE.lg - 2 * SPACE.sm) / 3));
  // A mindfulness row without a token passes `undefined` as `lang`, so the tile shows its `text`.
  return (
    <WelcomeHeader bottomTabs={homeTabs.therapist} tagLine={t['chat-tagLine-emotional']}>
      <Heading text={t.concern} />
      <View style={styles.grid}>
        {concerns
          .slice(0, isExpanded ? undefined : FIRST_CONCERNS)
          .map(({ token, picture, target }) => (
            <ImgText
              key={token}
              issue={t[token]}
              img={picture}
              width={side}
              height={side}
              onPress={() => open(target)}
            />
          ))}
      </View>
      <FormButton
        isOutlined
        label={isExpanded ? t['show-less'] : t['show-more']}
        onPress={() => setExpanded(!isExpanded)}
        style={styles.more}
      />

      <Heading text={t.mindfulness} />
      <View style={styles.mindful}>
        {mindfulness.map(({ token, categoryId, ...tile }) => (
          <MindFulTile
            key={categoryId}
            {...tile}
            lang={token && t[token]}
            onPress={() => open({ screen: 'MediaCategory', params: { categoryId } })}
          />
        ))}
      </View>

      <Heading text={t.journal} />
      <TileStrip gap={20}>
        {journalItems.map(({ langToken, ...item }) => (
          <CircleIcons key={langToken} title={t[langToken]} item={item} />
        ))}
      </TileStrip>
    </WelcomeHeader>
  );
}

/**
 * `mindful` pushes its tiles to both edges and relies on their width of 49% for the space between
 * them; `grid` centres its tiles and sets that space itself through `columnGap`.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: SPACE.sm,
    paddingTop: SPACE.sm,
    paddingHorizontal: SPACE.sm,
  },
  more: { alignSelf: 'center', minWidth: 160, borderColor: COLORS.blueDark },
  mindful: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: SPACE.sm,
    paddingTop: SPACE.sm,
    paddingHorizontal: SPACE.lg,
  },
});
