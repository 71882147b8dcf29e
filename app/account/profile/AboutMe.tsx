/*
 * Loads the profile and shows it as one scrolling page of cards and three tabs. AboutMe starts the
 * queries, stands in with a skeleton or a retry, and hands the loaded details to ProfileSettings.
 * There a single editor is shared by the profile card, the profile tab, the verification and the
 * shown values, so that they all work on the same form. The chosen tab and the open picture sheet
 * are local state, while the name and picture also go to the store after each fetch.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import type { PickedFile } from '../../core/files/filePickers';
import { authActions, store, typedUseSelector } from '../../core/store';
import { useCorporateInfo } from '../../homes';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { Page, SkeletonPage } from '../../ui/Page';
import { RevealingPage } from '../../ui/RevealingPage';
import type { TabKey } from '../../ui/TabBar';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useLeftPhoto } from '../../ui/useLeftPhoto';
import { noticesQuery } from '../notices/api';
import { NotificationPrefsTab, SaveNotices } from '../notices/NotificationPrefsTab';
import { useNotices } from '../notices/useNotices';
import { SecuritySettingsTab } from '../security/SecuritySettingsTab';
import { AccountInfo } from './AccountInfo';
import { type BasicDetails, getUser, profileKey } from './api';
import { InviteCard } from './InviteCard';
import { PictureSheet } from './PictureSheet';
import { ProfileCard } from './ProfileCard';
import { ProfileInfoTab } from './ProfileInfoTab';
import { SettingsTabs } from './SettingsTabs';
import { shownProfile } from './shownProfile';
import { useProfileForm } from './useProfileForm';
import { useVerification } from './useVerification';
import { VerifyDialog } from './VerifyDialog';

/** The homes and the menu show the name and the picture, too. */
async function loadProfile(): Promise<BasicDetails> {
  const details = await getUser();
  const { name, img } = details.user;
  // Done inside the query function, so that a refetch brings the store up to date as well. A
  // profile served from the query cache dispatches nothing.
  store.dispatch(authActions.updateUser({ name, image: img }));
  return details;
}

/** The user's profile, security and notices. */
export function AboutMe() {
  const profile = useQuery({ queryKey: profileKey, queryFn: loadProfile });
  // Asked for at once, so that the tabs and cards have them when the profile is there.
  const notices = useQuery(noticesQuery);
  // The result is dropped here; InviteCard reads it through the same hook.
  useCorporateInfo();
  return (
    <Loaded
      query={profile}
      waiting={
        <SettingsPage>
          <SkeletonPage />
        </SettingsPage>
      }
      failed={(_, retry) => (
        <SettingsPage>
          <ErrorFallback
            message="Something went wrong"
            action={{ label: 'Try again', action: retry }}
          />
        </SettingsPage>
      )}
    >
      {(details) => <ProfileSettings details={details} notices={notices} />}
    </Loaded>
  );
}

/** The same while the profile loads, so that nothing jumps when it is there. */
function SettingsPage({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  // The button opens the ConfirmLogout screen and ends no session by itself.
  return (
    <Page
      title={
        <View style={styles.title}>
          <BoldText size={18} accessibilityRole="header">
            Profile Settings
          </BoldText>
          <Small poppins color={PALETTE.gray[600]}>
            Manage your personal information and preferences
          </Small>
        </View>
      }
      choice={
        <ToolButton label="Log out" onPress={() => navigation.navigate('ConfirmLogout')}>
          <Feather name="log-out" size={20} color={PALETTE.red[600]} />
        </ToolButton>
      }
    >
      {children}
    </Page>
  );
}

interface Props {
  details: BasicDetails;
  /**
   * Derived from the hook that reads it, so the prop follows when useNotices accepts something
   * else.
   */
  notices: Parameters<typeof useNotices>[0];
}

/**
 * Mounted with details at hand, so the hooks below can take the user without a check for
 * undefined.
 */
function ProfileSettings({ details, notices: query }: Props) {
  const { user } = details;
  const language = typedUseSelector((state) => state.language);
  const [tab, setTab] = useState<TabKey>('profile');
  const [isPicking, setPicking] = useState(false);
  // The form, the notices and the verification are held here and not in the tabs: a tab is
  // unmounted when another is chosen, and unsaved changes kept inside it would be lost.
  const editor = useProfileForm(user);
  const notices = useNotices(query);
  const verification = useVerification(user, editor);
  const shown = shownProfile(details, editor.values, language);

  // The tabs begin low, and on a small phone their content would lie out of sight.
  const page = useRef<KeyboardAwareScrollViewRef>(null);
  // Where the tab row begins, 0 until its first layout. It is a ref because a new position needs
  // no render.
  const tabsTop = useRef(0);
  const chooseTab = (key: TabKey) => {
    setTab(key);
    // Stops a little above the row: with the tabs at 600 the page scrolls to 600 less SPACE.sm.
    // Before the page is mounted the ref is null and nothing scrolls.
    page.current?.scrollTo({ y: tabsTop.current - SPACE.sm });
  };

  // The picture goes into the shared editor and the sheet closes. ProfileCard then offers Save and
  // Discard for as long as the editor calls it pending.
  const takePicture = (picture: PickedFile) => {
    editor.picture.take(picture);
    setPicking(false);
  };
  // A photo from this hook takes the same way as one from the sheet. Closing a sheet that is not
  // open changes nothing.
  useLeftPhoto(takePicture);

  // SaveNotices, the sheet and the dialog stand outside RevealingPage, so they do not scroll away
  // with its content.
  return (
    <>
      <SettingsPage>
        <RevealingPage
          scrollRef={page}
          // The field stays clear of a message, which stands on the keyboard.
          bottomOffset={72}
          contentContainerStyle={styles.content}
        >
          <ProfileCard editor={editor} onUpload={() => setPicking(true)} />
          <AccountInfo {...shown} />
          <InviteCard />
          <View
            onLayout={({ nativeEvent }) => {
              // Fires again when the cards above change their height, as when InviteCard goes
              // away, and so keeps the offset right.
              tabsTop.current = nativeEvent.layout.y;
            }}
          >
            <SettingsTabs chosen={tab} onChoose={chooseTab} />
          </View>
          {tab === 'profile' && (
            <ProfileInfoTab
              details={details}
              shown={shown}
              editor={editor}
              verification={verification}
            />
          )}
          {tab === 'security' && <SecuritySettingsTab />}
          {tab === 'notifications' && <NotificationPrefsTab notices={notices} />}
        </RevealingPage>
        {tab === 'notifications' && notices.hasChanges && <SaveNotices notices={notices} />}
      </SettingsPage>
      <PictureSheet isOpen={isPicking} onClose={() => setPicking(false)} onPick={takePicture} />
      <VerifyDialog verification={verification} />
    </>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1, paddingVertical: SPACE.sm },
  content: { gap: SPACE.lg, padding: SPACE.lg },
});
