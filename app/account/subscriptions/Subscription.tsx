/*
 * Lists the user's subscriptions in an active and an inactive section, and opens a dialog when a
 * card asks to pause or cancel. The cards only report an id; this screen remembers which dialog to
 * show for it, and that single state means one question at a time. While the list loads, the same
 * sections are drawn without cards.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { sites } from '../../core/config/servers';
import type { Id } from '../../core/store';
import { Loaded } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { HomeBarGap } from '../../ui/Screen';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../ui/theme';
import { PlanSections } from '../PlanSections';
import { getSubscriptions, subscriptionsKey, type UserSubscription } from './api';
import { CancelSubPop, PauseSubPop } from './dialogs';
import { SubCard } from './SubCard';

/** What the user is asked to confirm. */
interface Question {
  /**
   * The component itself is stored, so one piece of markup below serves both dialogs. CancelSubPop
   * therefore has to accept the same props as PauseSubPop.
   */
  Dialog: typeof PauseSubPop;
  subId: Id;
}

/** The plans that are charged again and again, and the way to let them rest or end. */
export function Subscription() {
  const query = useQuery({ queryKey: subscriptionsKey, queryFn: getSubscriptions });
  // Undefined means that no dialog is open.
  const [asked, ask] = useState<Question>();
  // Both handlers are memoized because SubCard is: opening a dialog renders this screen again, and
  // new functions would make every card render with it.
  const handlePauseClick = useCallback((subId: Id) => ask({ Dialog: PauseSubPop, subId }), []);
  const handleCancelClick = useCallback((subId: Id) => ask({ Dialog: CancelSubPop, subId }), []);
  const handlers = { handlePauseClick, handleCancelClick };
  return (
    <>
      <Page title="Subscriptions" size={22}>
        <Loaded query={query} waiting={<Sections {...handlers} />}>
          {(list) => (
            <>
              <Sections list={list} {...handlers} />
              <MissingOne />
              <HomeBarGap />
            </>
          )}
        </Loaded>
      </Page>
      {asked && (
        <asked.Dialog
          key={asked.subId}
          subId={asked.subId}
          onClose={() => ask(undefined)}
          // By then the user may be asked about another one.
          onDone={() => ask((now) => (now?.subId === asked.subId ? undefined : now))}
        />
      )}
    </>
  );
}

/**
 * Takes the handler types from SubCard, so the two cannot drift apart.
 */
interface SectionsProps extends Omit<ComponentProps<typeof SubCard>, 'item'> {
  /**
   * Absent while the query is waiting, which differs from an empty list.
   */
  list?: UserSubscription[];
}

function Sections({ list, ...handlers }: SectionsProps) {
  // Without a list, the title has no count and the cards are undefined. An empty list gives
  // "Active (0)" and an empty array, so loading can be told from having none.
  const half = (name: 'Active' | 'Inactive') => {
    // Compares two booleans, so each item lands in exactly one half. Of 'active', 'canceled' and
    // 'completed', the first makes "Active (1)" and the other two make "Inactive (2)"; an
    // unfamiliar status counts as inactive too.
    const items = list?.filter(({ status }) => (status === 'active') === (name === 'Active'));
    return {
      title: items ? `${name} (${items.length})` : name,
      none: `No ${name.toLowerCase()} subscription found`,
      cards: items?.map((item) => <SubCard key={item.id} item={item} {...handlers} />),
    };
  };
  return <PlanSections running={half('Active')} over={half('Inactive')} />;
}

/** Some subscriptions live on the web site alone. */
function MissingOne() {
  const navigation = useNavigation();
  // Opened in the app's own WebView screen, not in a browser.
  const url = `${sites.programs}/my-account/subscriptions/`;
  return (
    <Press
      accessibilityRole="link"
      onPress={() => navigation.navigate('WebView', { url })}
      style={styles.missing}
    >
      <DefaultText size={14} style={styles.centred}>
        Not able to find your subscription,
        <BoldText color={COLORS.blueDark}> Try this</BoldText>
      </DefaultText>
    </Press>
  );
}

const styles = StyleSheet.create({
  missing: { minHeight: TOUCH, justifyContent: 'center', padding: SPACE.sm },
  centred: { textAlign: 'center' },
});
