/*
 * Builds the page around a client home: greeting, updates, chat card, then the home's own
 * children, with the tabs at the bottom. The same content goes either into a scroll area or, for
 * homes that scroll by themselves, into a plain view. Texts are looked up here once and handed to
 * the greeting and the chat card. The caller can recolour the tabs and the background, and hides
 * the tabs by reporting an open bottom sheet.
 */
import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { Picture } from '../../core/platform/picture';
import { BottomNav, type Tab } from '../../ui/BottomNav';
import { Press } from '../../ui/Press';
import { Screen } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { BEHIND_STATUS_BAR, GUTTER } from '../look';
import { welcomeHeaderTexts } from '../texts';
import { GreetingBand } from './GreetingBand';
import { UpdatesSlider } from './UpdatesSlider';

interface Props {
  bottomTabs?: Tab[];
  /** Shows the updates of this service only. */
  service_id?: number;
  /** Second line of the chat card. */
  tagLine?: string;
  /**
   * The three colours go to BottomNav as they are, undefined included.
   */
  bottomNavBgColor?: string;
  bottomNavActiveColor?: string;
  bottomNavInactiveColor?: string;
  /** The route whose tab is marked. */
  bottomNavActive?: string;
  /**
   * Goes to the Screen, except that its background colour is drawn on the content area instead.
   */
  bodyStyle?: StyleProp<ViewStyle>;
  /** The home brings a scroll area of its own. */
  noScroll?: boolean;
  /** Where a bottom sheet of the home stands; -1 when closed. The tabs make room for it. */
  isBottomSheetOpen?: number;
}

/** The frame that every client home is drawn in. */
export function WelcomeHeader({
  children,
  bottomTabs = [],
  service_id,
  tagLine,
  bottomNavBgColor,
  bottomNavActiveColor,
  bottomNavInactiveColor,
  bottomNavActive = 'Home',
  bodyStyle,
  noScroll = false,
  isBottomSheetOpen = -1,
}: PropsWithChildren<Props>) {
  const t = usePageTexts(welcomeHeaderTexts);
  // The style may be an array or missing, so it is flattened before the colour is read. Without a
  // colour of its own the page gets the usual screen background.
  const { backgroundColor = COLORS.screenBg } = StyleSheet.flatten(bodyStyle) ?? {};
  // Built once for both branches below, so the order of the parts is the same with and without
  // scrolling.
  const content = (
    <>
      <GreetingBand multiLanguageText={t} />
      <View style={styles.updates}>
        <UpdatesSlider service_id={service_id} />
      </View>
      <ChatCard title={t['chat-main']} tagLine={tagLine} />
      {children}
    </>
  );
  // `styles.screen` comes after `bodyStyle`, so the Screen keeps the colour meant for behind the
  // status bar, and the page colour is put on the inner view. Any sheet position other than -1
  // removes the tabs, 0 included.
  return (
    <Screen style={[bodyStyle, styles.screen]}>
      {noScroll ? (
        <View style={[styles.fill, { backgroundColor }]}>{content}</View>
      ) : (
        <ScrollView style={[styles.fill, { backgroundColor }]} contentContainerStyle={styles.end}>
          {content}
        </ScrollView>
      )}
      {isBottomSheetOpen === -1 && (
        <BottomNav
          tabs={bottomTabs}
          active={bottomNavActive}
          bgColor={bottomNavBgColor}
          activeColor={bottomNavActiveColor}
          inactiveColor={bottomNavInactiveColor}
        />
      )}
    </Screen>
  );
}

/**
 * A missing or empty tag line leaves out the second line altogether, so the title stands centred
 * beside the picture.
 */
function ChatCard({ title, tagLine }: { title: string; tagLine?: string }) {
  const navigation = useNavigation();
  return (
    <Press onPress={() => navigation.navigate('Chat')} style={styles.chat}>
      <Picture source={require('../../images/home/chat.gif')} style={styles.chatPicture} />
      <View style={styles.fill}>
        <BoldText size={15} color={COLORS.textColorDark}>
          {title}
        </BoldText>
        {tagLine ? (
          <DefaultText size={12} color={PALETTE.gray[500]}>
            {tagLine}
          </DefaultText>
        ) : null}
      </View>
    </Press>
  );
}

/**
 * The updates get 10 less padding than the gutter because their section adds a margin of 10
 * itself; together they line up with the chat card. Change both at once.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: BEHIND_STATUS_BAR },
  fill: { flex: 1 },
  end: { paddingBottom: SPACE.xl },
  updates: { paddingHorizontal: GUTTER - 10, paddingTop: SPACE.xs },
  chat: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    marginTop: SPACE.md,
    marginHorizontal: GUTTER,
    padding: SPACE.md,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  chatPicture: { width: 45, height: 45, borderRadius: 23 },
});
