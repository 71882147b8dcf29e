/*
 * Lays out the mind home as one column inside the welcome header: the listener card, four tiles, a
 * test, a donation card and an offer of paid sessions. Two things depend on the store's subs:
 * where the first card leads, and whether the last one shows at all. Presses go to a screen or a
 * web page through open, except on the last card, which asks for a magic link. The texts come from
 * mindTexts by token, and SessionOffer gets its two as props.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { foundationSite, sites } from '../../core/config/servers';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { useMagicLink } from '../../core/links/magicLink';
import { open } from '../../core/navigation/navigationRef';
import { SERVICE_IDS, typedUseSelector } from '../../core/store';
import { Journal, SelfCare, Sessions } from '../../icons/cards';
import { Brain, DepressedMan } from '../../icons/homeCards';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { PlanCard } from '../cards/PlanCard';
import { planPictures, sitePage } from '../editions/homeTable';
import { hasCountedQuota, isOrdered } from '../editions/planCover';
import { WelcomeHeader } from '../frame/WelcomeHeader';
import { GUTTER } from '../look';
import { homeTabs } from '../tabs';
import { CircleCard } from './CircleCard';
import { Tile } from './Tile';
import { mindTexts } from './texts';

/**
 * Used twice: the header gets it as service_id, and the first card asks whether it is ordered. One
 * constant keeps both on the same service.
 */
const service = SERVICE_IDS.LISTENER;
/**
 * Built once when the module loads, so the plan card gets the same value at each render.
 */
const pictures = planPictures('therapist1', 'therapist2', 'therapist3');

/**
 * Tile renders its Icon without props, so the size is bound here. These wrappers must stay outside
 * MindQuelmo: declared inside, they would be new component types at each render, and React would
 * mount the icons anew.
 */
const SelfCareIcon = () => <SelfCare size={40} />;
const SessionsIcon = () => <Sessions size={40} />;
const JournalIcon = () => <Journal size={40} />;
const PeersIcon = () => <MaterialIcons name="groups" size={40} color="#DA1E2E" />;

/** The mind edition's home: first somebody who listens, for nothing. */
export function MindQuelmo() {
  const t = usePageTexts(mindTexts);
  // Decides where the first card leads: to Chat if the service is ordered, otherwise to
  // ListenerSubscribe.
  const hasListener = typedUseSelector((state) => isOrdered(state.subs, service));
  return (
    <WelcomeHeader bottomTabs={homeTabs.therapy} service_id={service} tagLine={t['emotional-tag']}>
      <View style={styles.body}>
        <CircleCard
          title={t['free-session']}
          titleSize={22}
          text={t['guide-problem']}
          textSize={12}
          onPress={() => open({ screen: hasListener ? 'Chat' : 'ListenerSubscribe' })}
        />
        <View style={styles.tiles}>
          <Tile
            title={t['self-care']}
            subtitle={t['self-sub']}
            Icon={SelfCareIcon}
            color="#F6F2FF"
            screen="SelfCare"
          />
          <Tile
            title={t.sessions}
            subtitle={t['sessions-sub']}
            Icon={SessionsIcon}
            color="#E5F6FF"
            screen="Sessions"
          />
          <Tile
            title={t.journal}
            subtitle={t['journal-sub']}
            Icon={JournalIcon}
            color="#FFE9FD"
            screen="Journal"
          />
          <Tile
            title={t.community}
            subtitle={t['community-sub']}
            Icon={PeersIcon}
            color="#FFF1F3"
            screen="Community"
            params={{ tag: 'therapy' }}
          />
        </View>
        <Press
          accessibilityLabel={`${t['emotional-test']}: ${t['suffer-cond']}`}
          onPress={() => open(sitePage(sites.content, '/en/therapyapp/assessments/'))}
          style={styles.test}
        >
          <View style={styles.brain}>
            <Brain size={30} />
          </View>
          <View style={styles.fill}>
            <DefaultText size={15} color={COLORS.textColorDark}>
              {t['emotional-test']}
            </DefaultText>
            <DefaultText size={10} color={PALETTE.gray[500]}>
              {t['suffer-cond']}
            </DefaultText>
          </View>
          <Ionicons name="chevron-forward" size={20} color={PALETTE.slate[500]} />
        </Press>
        <PlanCard
          head={t.donate}
          sub={t['support-quelmo-foundation-mission']}
          images={pictures}
          onClick={() => open(sitePage(foundationSite, '/donate/'))}
        />
        <SessionOffer title={t['pro-help']} text={t['help-licensed']} />
      </View>
    </WelcomeHeader>
  );
}

/** For who has no session with a therapist left. */
function SessionOffer({ title, text }: { title: string; text: string }) {
  // Asks about the therapist's service, not the listener's: having a listener does not hide this
  // offer.
  const isCovered = typedUseSelector((state) => hasCountedQuota(state.subs, SERVICE_IDS.THERAPY));
  // The press starts this mutation, and its isPending makes the card busy until the request has
  // settled.
  const magicLink = useMagicLink();
  // Must stay below both hooks, since React needs them called in the same order at each render,
  // also when nothing is drawn.
  if (isCovered) return null;
  return (
    <CircleCard
      title={title}
      titleSize={20}
      text={text}
      textSize={10}
      isBusy={magicLink.isPending}
      // The web app sells them there.
      onPress={() => magicLink.mutate('/plans/yoga')}
    >
      <View style={styles.drawing}>
        <DepressedMan size={80} />
      </View>
    </CircleCard>
  );
}

/**
 * The tiles rely on the width that Tile gives itself, half the window less 30. Two of them leave
 * 60 in a row, from which the body's two gutters go first; the rest becomes the space between
 * them. A GUTTER above 30 would push the second tile to a row of its own.
 */
const styles = StyleSheet.create({
  // Above the circle, whose colour half of it has.
  drawing: { alignSelf: 'flex-start', marginBottom: SPACE.xxl, marginLeft: SPACE.sm },
  fill: { flex: 1 },
  body: { gap: SPACE.lg, paddingTop: SPACE.lg, paddingHorizontal: GUTTER },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: SPACE.lg,
  },
  test: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  brain: {
    padding: SPACE.sm,
    borderWidth: 1,
    borderColor: PALETTE.zinc[100],
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.sky[100],
  },
});
