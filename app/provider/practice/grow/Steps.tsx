/*
 * Lays out the ways to spread one profile as a column of cards: sites to post to, a LinkedIn
 * certification, and pictures whose code goes into a web page. The links module builds each
 * address or code; the helpers here open or share it and tell the expert if that fails. Posting
 * and code buttons get no handler when the profile has no address, and a button without a handler
 * is disabled.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { openAddress } from '../../../core/links/openAddress';
import { alert } from '../../../core/platform/alert';
import { share } from '../../../core/platform/share';
import { GrowSvgCode, ZevanorNewIcon } from '../../../icons';
import { Card } from '../../../ui/Card';
import { Press } from '../../../ui/Press';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { ProviderProfileLink } from './api';
import {
  createLinkedInCertificationLink,
  facebook,
  linkCode,
  linkedIn,
  quora,
  reddit,
  twitter,
} from './links';

/**
 * The first entry is passed over. The defaults keep both constants plain strings for SvgXml and
 * linkCode, even where an entry would be undefined.
 */
const [, ICON = '', BANNER = ''] = GrowSvgCode;

/**
 * Opening can fail without an exception: openAddress answers with a falsy value then, and the
 * alert names the site.
 */
async function openSite(site: string, address: string) {
  if (!(await openAddress(address))) alert('Error', `Unable to open ${site}`);
}

/**
 * A rejected share skips the message of success and ends in the catch, so the buttons can call
 * this without waiting or handling errors.
 */
async function shareCode(what: 'Icon' | 'Banner', code: string) {
  try {
    await share(code, undefined, `Copy ${what} Code`);
    showSnackbar(`${what} code shared! You can copy it from the share menu.`);
  } catch {
    // The word stands in the middle of the sentence here, hence "icon" and not "Icon".
    showFailure(`Failed to share ${what.toLowerCase()} code`);
  }
}

/** What an expert can do with the public page of one service. */
export function Steps({ link }: { link: ProviderProfileLink }) {
  const { name, profile } = link;
  const certify = () => {
    // Read at the press and not while rendering, so a screen left open over the turn of a month
    // still gives the right one.
    const now = new Date();
    // getMonth counts from 0 and the link from 1: in March it returns 2, and 3 is passed on.
    const address = createLinkedInCertificationLink(
      name,
      now.getFullYear(),
      now.getMonth() + 1,
      profile,
    );
    void openSite('LinkedIn', address);
  };
  // Makes the props that are spread into a Site. Without a profile address onPress is undefined,
  // which disables the button, even for Quora, whose address needs only the name. The address
  // builders have one type in common, so that of facebook stands for them all.
  const site = (of: string, addressFor: typeof facebook) => ({
    label: of,
    onPress: profile ? () => void openSite(of, addressFor(link)) : undefined,
  });
  // Keeps the same rule for the two pictures: no address, no handler. The code itself is put
  // together only at the press.
  const code = (what: 'Icon' | 'Banner', picture: string) =>
    profile ? () => void shareCode(what, linkCode(profile, picture)) : undefined;

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <DefaultText size={14} color={PALETTE.gray[600]}>
        Share your profile on your blog, website, and social media to boost your listing rank and
        attract more clients. Follow the steps below to increase visibility.
      </DefaultText>
      <Step title="Share profile on Social Media" subtitle="Increase your visibility.">
        <View style={styles.sites}>
          <Site {...site('Facebook', facebook)} color="#1877F2">
            <FontAwesome name="facebook" size={24} color="white" />
          </Site>
          <Site {...site('LinkedIn', linkedIn)} color="#0A66C2">
            <FontAwesome name="linkedin" size={24} color="white" />
          </Site>
          <Site {...site('Twitter', twitter)} color="#000000">
            <Ionicons name="logo-x" size={22} color="white" />
          </Site>
        </View>
      </Step>
      <Step
        title="Add certification from Quelmo on your LinkedIn profile"
        subtitle="Build credibility with professional certification."
      >
        <View style={styles.badge}>
          <View style={styles.mark}>
            <ZevanorNewIcon size={50} />
          </View>
          <View style={styles.texts}>
            <BoldText size={15}>{name}</BoldText>
            <DefaultText size={13} color={PALETTE.gray[600]}>
              Zevanor
            </DefaultText>
          </View>
        </View>
        <UseThis about="certification" onPress={certify} />
      </Step>
      <Step title="Share your expertise" subtitle="Answer questions on Reddit and Quora.">
        <View style={styles.sites}>
          <Site {...site('Quora', quora)} color="#B92B27">
            <FontAwesome name="quora" size={24} color="white" />
          </Site>
          <Site {...site('Reddit', reddit)} color="#FF4500">
            <FontAwesome name="reddit-alien" size={24} color="white" />
          </Site>
        </View>
      </Step>
      {/* Each picture is drawn by the very code that is shared. */}
      <Step
        title="Social icon for your website / blog / portfolio"
        subtitle="Make it easy for visitors to find you."
      >
        <SvgXml xml={ICON} />
        <UseThis about="icon" onPress={code('Icon', ICON)} />
      </Step>
      <Step
        title="Embeddable banner that links to your profile"
        subtitle="Boost bookings with a professional banner."
      >
        <SvgXml xml={BANNER} />
        <UseThis about="banner" onPress={code('Banner', BANNER)} />
      </Step>
    </ScrollView>
  );
}

interface StepProps {
  title: string;
  subtitle: string;
  children: ReactNode;
}
/**
 * The header role lets a screen reader jump from one step to the next.
 */
const Step = ({ title, subtitle, children }: StepProps) => (
  <Card style={styles.step}>
    <View>
      <BoldText size={15} accessibilityRole="header">
        {title}
      </BoldText>
      <DefaultText size={12} color={PALETTE.gray[600]}>
        {subtitle}
      </DefaultText>
    </View>
    {children}
  </Card>
);

interface SiteProps {
  /**
   * The button shows nothing but an icon, so this is what a screen reader says. It is also the
   * name that the alert uses if the site does not open.
   */
  label: string;
  /**
   * Lies behind an icon that the callers draw in white, so it has to stand out against white.
   */
  color: string;
  /** None where the profile has no address. */
  onPress?: () => void;
  children: ReactElement;
}
/**
 * The colour comes after styles.site in the array and would therefore win over a background set
 * there.
 */
const Site = ({ label, color, onPress, children }: SiteProps) => (
  <Press
    accessibilityRole="link"
    accessibilityLabel={label}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.site, { backgroundColor: color }]}
  >
    {children}
  </Press>
);

/**
 * The three buttons all read "Use this", so the subject goes into the accessibility label, where
 * it tells them apart.
 */
const UseThis = ({ about, onPress }: { about: string; onPress?: () => void }) => (
  <Press
    accessibilityRole="button"
    accessibilityLabel={`Use this ${about}`}
    disabled={!onPress}
    onPress={onPress}
    style={styles.use}
  >
    <MaterialIcons name="open-in-new" size={18} color={COLORS.blueDark} />
    <BoldText size={14} color={COLORS.blueDark} style={styles.underlined}>
      Use this
    </BoldText>
  </Press>
);

/**
 * A step aligns its children to the left at their own width, which suits the pictures and buttons.
 * The badge has to stretch itself across the card for that reason; otherwise its texts, with flex:
 * 1, would have no spare width to fill.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
  step: { gap: SPACE.md, alignItems: 'flex-start', paddingBottom: SPACE.md },
  sites: { flexDirection: 'row', gap: SPACE.md },
  site: {
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
  },
  badge: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  // The mark fills only the upper left of its drawing.
  mark: { marginRight: -17, marginBottom: -17 },
  texts: { flex: 1 },
  use: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  underlined: { textDecorationLine: 'underline' },
});
