/*
 * Draws the list of tracker apps as a group of radio buttons, with a short guide under the chosen
 * one. The list keeps no state: the parent passes the chosen id and hears of each press through
 * onChoose. The guide and the separate link for apps that are not listed both use PageLink, which
 * opens a page on the WebView screen.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { sites } from '../../core/config/servers';
import { Picture } from '../../core/platform/picture';
import { sameId } from '../../core/store';
import { Disc } from '../../ui/Disc';
import { Press } from '../../ui/Press';
import { Tag } from '../../ui/Tag';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import type { TrackerAppInfo } from '../records';

interface Props {
  apps: TrackerAppInfo[];
  /**
   * Left out while no app is chosen; then no row is marked and no guide is open.
   */
  chosen?: TrackerAppInfo['id'];
  /**
   * Called on every press, also on the row that is chosen already. Whether the press counts is up
   * to the parent, which may ignore it during a save.
   */
  onChoose: (id: TrackerAppInfo['id']) => void;
}

/** The apps whose records can be synced. The chosen one tells how it gets to work. */
export const SourceAppList = ({ apps, chosen, onChoose }: Props) => (
  <View accessibilityRole="radiogroup" style={styles.list}>
    {apps.map((app) => {
      // Compared with undefined and not by truthiness, so that an id of 0 could be chosen too.
      const isChosen = chosen !== undefined && sameId(app.id, chosen);
      // The guide stands beside the pressable row and not in it, so its link does not also choose
      // the app. The row's accessibility label replaces the text inside it for screen readers,
      // which is why it has to repeat "Recommended".
      return (
        <View key={app.bundle_id}>
          <Press
            accessibilityRole="radio"
            aria-checked={isChosen}
            accessibilityLabel={app.is_recommended ? `${app.name}, Recommended` : app.name}
            onPress={() => onChoose(app.id)}
            style={[styles.app, isChosen && styles.chosen]}
          >
            <Picture source={{ uri: app.icon }} style={styles.icon} />
            <BoldText size={15} color={isChosen ? COLORS.blueDark : undefined} style={styles.name}>
              {app.name}
            </BoldText>
            {app.is_recommended && (
              <Tag label="Recommended" color="white" background={COLORS.blueDark} />
            )}
          </Press>
          {isChosen && <HowItWorks app={app} />}
        </View>
      );
    })}
  </View>
);

/**
 * Rendered for the chosen app alone. An empty setup_guide_link leaves out the link at the end, and
 * the steps stay.
 */
function HowItWorks({ app: { name, setup_guide_link } }: { app: TrackerAppInfo }) {
  // The order matters, since the numbers on the discs come from the index. The titles serve as
  // React keys and must differ from each other.
  const steps = [
    [`Install ${name} App`, `Download and install the ${name} app from the playstore`],
    ['Connect to Health Connect', `Open the ${name} app and connect it to Health Connect`],
    ['Start Tracking', 'Your steps will automatically sync with our app'],
  ];
  return (
    <View style={styles.guide}>
      <BoldText size={15}>How it works</BoldText>
      {steps.map(([title, text], i) => (
        <View key={title} style={styles.step}>
          <Disc size={24}>
            <BoldText size={12} color="white">
              {i + 1}
            </BoldText>
          </Disc>
          <View style={styles.words}>
            <BoldText size={13}>{title}</BoldText>
            <DefaultText size={13} color={PALETTE.gray[500]}>
              {text}
            </DefaultText>
          </View>
        </View>
      ))}
      {setup_guide_link !== '' && (
        <PageLink url={setup_guide_link} text="Setup guide, Click here" style={styles.setup} />
      )}
    </View>
  );
}

/** Leads to help with other apps and wearables. */
export const NotInList = () => (
  <PageLink
    url={`${sites.content}/fitness-app-not-in-list/`}
    text="Fitness App / Wearable not in the list ?"
  />
);

/**
 * The caller's style comes last and wins over the link's own, as with the setup link, which is
 * moved to the right end.
 */
function PageLink({ url, text, style }: { url: string; text: string; style?: object }) {
  const navigation = useNavigation();
  return (
    <Press
      accessibilityRole="link"
      onPress={() => navigation.navigate('WebView', { url })}
      style={[styles.link, style]}
    >
      <DefaultText size={14} color={COLORS.blueDark} style={styles.linkText}>
        {text}
      </DefaultText>
      <Feather name="chevron-right" size={18} color={COLORS.blueLight} />
    </Press>
  );
}

/**
 * In a row the name takes the free width and pushes the tag to the end. The style for the chosen
 * row is applied after the common one, so its border and background colours replace those.
 */
const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', gap: SPACE.sm },
  app: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.sm,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
  },
  chosen: { borderColor: COLORS.blueLight, backgroundColor: PALETTE.blue[50] },
  icon: { width: 40, height: 40, borderRadius: RADIUS.md, backgroundColor: COLORS.lightGrey },
  name: { flex: 1 },
  guide: { gap: SPACE.md, paddingHorizontal: SPACE.sm, paddingTop: SPACE.md },
  step: { flexDirection: 'row', gap: SPACE.md },
  words: { flex: 1 },
  link: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center' },
  linkText: { flexShrink: 1 },
  setup: { alignSelf: 'flex-end' },
});
