/*
 * The banners and lead cards of the flagship home. Most get their texts from the home, so that it
 * looks them up once, and lay them over pictures given both as a server address and as a bundled
 * file. The plans banner opens a web page through a magic link, the challenges card navigates by
 * itself, and the pathway card leaves the press to its caller. The programmes banner only informs.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { api } from '../../core/config/servers';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { useMagicLink } from '../../core/links/magicLink';
import { Picture } from '../../core/platform/picture';
import { Lucide } from '../../icons/lucide';
import { LeadCard } from '../../ui/LeadCard';
import { BackDropLoader } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { ServerPicture } from '../../ui/ServerPicture';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, FILL, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { type HomeTexts, pathwayCardTexts } from '../texts';

interface Texts {
  multiLanguageText: HomeTexts;
}

/**
 * For example, `picture('care')` gives the server's address followed by `/static/images/care.png`.
 * The name must match a file on the server.
 */
const picture = (name: string) => `${api}/static/images/${name}.png`;

/**
 * The picture fills the banner and comes first, so the texts lie on top of it. The limit of 1.3
 * keeps large phone text within the banner's 80% column: the heading grows from 18 to 23.4 at
 * most.
 */
export const ProgramsBanner = ({ multiLanguageText: t }: Texts) => (
  <View style={[styles.banner, styles.programs]}>
    <ServerPicture
      uri={picture('homeBack')}
      own={require('../../images/home/homeBack-min.png')}
      // On a wide screen the feet go rather than the head.
      position="right top"
      style={FILL}
    />
    <View style={styles.programsTexts}>
      <BoldText
        size={18}
        maxFontSizeMultiplier={1.3}
        color="white"
        accessibilityRole="header"
        style={styles.onPicture}
      >
        {t['program-comp-head']}
      </BoldText>
      <DefaultText
        size={12}
        maxFontSizeMultiplier={1.3}
        color={COLORS.lightGrey}
        style={styles.onPicture}
      >
        {t['program-comp-text']}
      </DefaultText>
    </View>
  </View>
);

/** For users without a subscription; leads to the plans on the web app. */
export function HomeBanner({ multiLanguageText: t }: Texts) {
  // One flag serves twice: it makes the whole banner busy during the request and lays the loader
  // over it.
  const magicLink = useMagicLink();
  // The dark background is clipped in a view of its own. Were the clipping on the Press, it would
  // cut off the front picture, which rises above the banner's upper edge. The loader comes last so
  // that it covers both the pictures and the texts.
  return (
    <Press
      isBusy={magicLink.isPending}
      onPress={() => magicLink.mutate('/plans/all')}
      style={styles.plans}
    >
      <View style={[styles.banner, FILL]}>
        <Picture source={require('../../images/home/banner.png')} style={[FILL, styles.sheer]} />
      </View>
      <View style={styles.plansTexts}>
        <BoldText size={18} color={COLORS.lightGrey}>
          {t['care-head']}
        </BoldText>
        <DefaultText size={12} color={COLORS.lightGrey}>
          {t['care-text']}
        </DefaultText>
        <View style={[styles.pill, styles.pillOnDark]}>
          <BoldText size={12} color={COLORS.textColorDark}>
            {t['care-button']}
          </BoldText>
        </View>
      </View>
      <ServerPicture
        uri={picture('care')}
        own={require('../../images/home/plans-thumb.png')}
        fit="contain"
        position="bottom"
        style={styles.plansPicture}
      />
      {magicLink.isPending && <BackDropLoader style={styles.loader} />}
    </Press>
  );
}

/** Leads to the challenges. */
export function ProgramCard({ multiLanguageText: t }: Texts) {
  // Here the Press itself carries the clipping `banner` style, as both pictures stay inside the
  // card. The first fills the background; the second stands at the left, beside the texts.
  const navigation = useNavigation();
  return (
    <Press
      onPress={() => navigation.navigate('ChallengeHome')}
      style={[styles.banner, styles.challenges]}
    >
      <ServerPicture
        uri={picture('3')}
        own={require('../../images/home/3-min.png')}
        position="left"
        style={FILL}
      />
      <ServerPicture
        uri={picture('cah')}
        own={require('../../images/home/challenges-home.png')}
        fit="contain"
        position="left bottom"
        style={styles.challengesPicture}
      />
      {/* The picture leaves them this much room, whatever the phone's text size. */}
      <View style={styles.challengesTexts}>
        <Text allowFontScaling={false} style={[styles.right, styles.challengesHead]}>
          {t.challenges}
        </Text>
        <Text allowFontScaling={false} style={[styles.right, styles.challengesText]}>
          {t['challenges-text']}
        </Text>
        <View style={[styles.pill, styles.pillRight]}>
          <Text allowFontScaling={false} style={styles.challengesButton}>
            {t['challenges-button']}
          </Text>
        </View>
      </View>
    </Press>
  );
}

/** Leads to the pathways of users whose organisation has none. */
export function PathwayHomeCard({ onClick }: { onClick: () => void }) {
  // Looks up its own texts instead of taking the home's, so a caller has to supply nothing but the
  // press.
  const t = usePageTexts(pathwayCardTexts);
  return (
    <LeadCard
      icon={<Lucide name="route" size={26} color={PALETTE.violet[600]} />}
      tileColor={PALETTE.violet[100]}
      title={t.tasks}
      text={t['choose-expert-pathway-now']}
      onPress={onClick}
    />
  );
}

/**
 * Where styles are combined, the later one wins: `challenges` replaces the dark background of
 * `banner`, and `pillOnDark` that of `pill`. The heights are minimums, so a banner grows when its
 * texts need more lines. The widths of texts and pictures belong together: 62% + 36% on the plans
 * banner and 52% + 44% on the challenges card, so widening one side makes them overlap. The plans
 * picture rounds its own lower right corner, because it lies outside the clipped view.
 */
const styles = StyleSheet.create({
  banner: { borderRadius: RADIUS.lg, backgroundColor: COLORS.blueDark, overflow: 'hidden' },
  pill: {
    alignSelf: 'flex-start',
    marginTop: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    paddingVertical: 6,
    borderRadius: RADIUS.pill,
    backgroundColor: COLORS.blueDark,
  },
  pillRight: { alignSelf: 'flex-end' },
  pillOnDark: { backgroundColor: COLORS.blueLight },

  programs: { minHeight: 140, justifyContent: 'center' },
  programsTexts: { width: '80%', gap: SPACE.xs, padding: SPACE.lg },
  // The text reaches into the picture, which may be any that the server holds.
  onPicture: {
    textShadowColor: COLORS.blueDark,
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 6,
  },

  // The doctor's head stands out above the edge.
  plans: { marginTop: SPACE.lg, minHeight: 160, justifyContent: 'center' },
  plansTexts: { width: '62%', padding: SPACE.lg },
  plansPicture: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    top: -34,
    width: '36%',
    borderBottomRightRadius: RADIUS.lg,
  },
  sheer: { opacity: 0.8 },
  // Light, so that the spinner stands out from the dark picture.
  loader: { borderRadius: RADIUS.lg, backgroundColor: '#ffffffb0' },

  challenges: {
    minHeight: 170,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALETTE.orange[300],
    backgroundColor: PALETTE.orange[50],
  },
  challengesPicture: {
    position: 'absolute',
    left: SPACE.sm,
    bottom: 6,
    top: SPACE.md,
    width: '44%',
  },
  challengesTexts: {
    width: '52%',
    alignSelf: 'flex-end',
    alignItems: 'flex-end',
    padding: SPACE.lg,
  },
  right: { textAlign: 'right' },
  challengesHead: { fontFamily: 'Poppins-Bold', fontSize: 18, color: PALETTE.orange[700] },
  challengesText: { fontFamily: 'Poppins-Regular', fontSize: 12, color: PALETTE.gray[600] },
  challengesButton: { fontFamily: 'Poppins-Bold', fontSize: 12, color: COLORS.lightGrey },
});
