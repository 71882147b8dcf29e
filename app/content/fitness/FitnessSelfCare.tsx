/*
 * Shows the fitness page from top to bottom: trackers and tools, a strip of round tiles, articles
 * and an offer of plans. The rows come from the tables as plain data, and each carries a token by
 * which its words are looked up in the page's texts. A tracker row holds its whole target, which a
 * press hands to `open`, while an article row holds just a post's number, and its target is put
 * together at the press. The component keeps no state of its own.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image, StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { open } from '../../core/navigation/navigationRef';
import { SERVICE_IDS } from '../../core/store';
import { homeTabs, isOrdered, PlanOffer, planPictures, WelcomeHeader } from '../../homes';
import { Press } from '../../ui/Press';
import { CircleIcons } from '../../ui/reading/CircleIcons';
import { Heading } from '../../ui/reading/Heading';
import { TileStrip } from '../../ui/reading/TileStrip';
import { BoldText } from '../../ui/text';
import { COLORS, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { articles, discoveries, domain, features } from './tables';
import { fitnessTexts } from './texts';

/**
 * Made once when the module loads, so that every render hands `PlanOffer` the same value.
 */
const pictures = planPictures('fitness1', 'fitness2', 'fitness3');

/** Trackers, tools and reading for whoever wants to get fit. */
export function FitnessSelfCare() {
  // Tokens in the tables are typed as keys of these texts, so `t[token]` below needs no fallback.
  const t = usePageTexts(fitnessTexts);
  // The token is also the React key, so it must be unique within its list. A screen's name would
  // not do: `calories` and `diet-plan` both open `MealTracker`.
  return (
    <WelcomeHeader bottomTabs={homeTabs.experts} tagLine={t['chat-tagLine-fitness']}>
      <View style={styles.features}>
        {features.map(({ token, glyph, color, target }) => (
          <Press
            key={token}
            accessibilityLabel={t[token]}
            onPress={() => open(target)}
            style={styles.feature}
          >
            {glyph({ size: 24, color })}
            <BoldText size={15} color={COLORS.textColorDark} style={styles.fill}>
              {t[token]}
            </BoldText>
            <Ionicons name="add-circle" size={24} color={color} />
          </Press>
        ))}
      </View>

      <Heading text={t.discover} size={20} />
      <TileStrip gap={15}>
        {discoveries.map(({ token, ...item }) => (
          <CircleIcons key={token} title={t[token]} item={item} />
        ))}
      </TileStrip>

      <Heading text={t.articles} size={20} />
      <View style={styles.section}>
        {articles.map(({ token, picture, postID }) => (
          <Press
            key={token}
            onPress={() => open({ screen: 'WPPost', params: { domain, postID } })}
            style={styles.article}
          >
            <Image source={picture} style={styles.picture} />
            <BoldText size={15} color={COLORS.textColorDark} style={styles.fill}>
              {t[token]}
            </BoldText>
          </Press>
        ))}
        <PlanOffer
          head={t['plan-card-head-fitness']}
          sub={t['plan-card-sub-fitness']}
          images={pictures}
          path="/plans/fitness"
          service={SERVICE_IDS.FITNESS}
          covers={isOrdered}
        />
      </View>
    </WelcomeHeader>
  );
}

/**
 * Spread first into `feature` and `article`: a key written after the spread wins over the one from
 * here.
 */
const card = { backgroundColor: 'white', ...SHADOW.card } as const;

/**
 * `fill` gives the words the width that the icons or the picture leave, so a long translation
 * wraps and the plus sign stays at the right edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  features: { gap: SPACE.sm, paddingTop: SPACE.lg, paddingHorizontal: SPACE.lg },
  feature: {
    ...card,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.md,
  },
  section: { gap: SPACE.md, paddingTop: SPACE.sm, paddingHorizontal: SPACE.lg },
  article: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.lg,
    padding: SPACE.sm,
    paddingRight: SPACE.lg,
    borderRadius: RADIUS.lg,
  },
  picture: { width: 100, height: 100, borderRadius: RADIUS.md },
});
