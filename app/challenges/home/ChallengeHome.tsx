/*
 * Chooses between the welcome and the tabs from a flag in the phone's store. useWelcome starts
 * undefined, which shows the greeting page without content, and turns true or false once the read
 * ends. Closing the welcome changes only the state here; ChallengeWelcome writes the stored flag
 * itself. The chosen tab lives in Tabs, and Overview learns from it whether it is the one shown.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { STORAGE } from '../../core/config/constants/storage';
import { storage } from '../../core/platform/storage';
import { typedUseSelector } from '../../core/store';
import { Page } from '../../ui/Page';
import { Portrait } from '../../ui/Portrait';
import { Press } from '../../ui/Press';
import { TopTabs } from '../../ui/TopTabs';
import { SPACE } from '../../ui/theme';
import { useBackLayer, useOnOpenRoute } from '../../ui/useBackLayer';
import { Overview } from '../overview/Overview';
import { ChallengeWelcome } from './ChallengeWelcome';
import { JoinedChallenges } from './JoinedChallenges';

/** The user's own totals and challenges, behind a welcome the first time. */
export function ChallengeHome() {
  const { isWelcome, close } = useWelcome();
  if (isWelcome) return <ChallengeWelcome handleClose={close} />;
  return (
    <Greeted>
      {/* Not before it is known: the overview might open something over the welcome. */}
      {isWelcome === false && <Tabs />}
    </Greeted>
  );
}

/** Nothing is known until the phone's store has been read. */
function useWelcome() {
  const [isWelcome, setWelcome] = useState<boolean>();
  useEffect(() => {
    const read = async () => {
      const stored = await storage.get(STORAGE.challengeWelcome);
      // A missing value is written down as 'true' right away, so the welcome keeps returning on
      // later starts until 'false' is stored. If that write fails, the whole read rejects.
      if (stored === null) await storage.set(STORAGE.challengeWelcome, 'true');
      return stored === null || stored === 'true';
    };
    // A store that fails counts as already greeted: the user gets the tabs instead of an empty
    // page.
    read().then(setWelcome, () => setWelcome(false));
  }, []);
  return { isWelcome, close: () => setWelcome(false) };
}

function Greeted({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const name = typedUseSelector(({ user }) => user?.name) ?? '';
  const image = typedUseSelector(({ user }) => user?.image);
  return (
    <Page
      title={`Hello, ${name}`}
      size={18}
      isWide
      choice={
        <Press
          accessibilityLabel="Your profile"
          onPress={() => navigation.navigate('AboutMe')}
          style={styles.portrait}
        >
          <Portrait uri={image} size={45} />
        </Press>
      }
    >
      {children}
    </Page>
  );
}

function Tabs() {
  const [tab, setTab] = useState<string | number>('Overview');
  const isOnTop = useOnOpenRoute();
  // With Challenges in front on the open route, a back step returns to Overview; on Overview
  // itself no handler is passed.
  useBackLayer(isOnTop && tab !== 'Overview' ? () => setTab('Overview') : undefined);
  return (
    <TopTabs
      shown={tab}
      onChange={setTab}
      tabs={[
        { title: 'Overview', pane: <Overview isShown={tab === 'Overview'} /> },
        { title: 'Challenges', pane: <JoinedChallenges /> },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  portrait: { marginVertical: SPACE.xs },
});
