/*
 * Loads the expert's own profile and shows it for one service at a time, with the switches and the
 * deletion dialog beside it. ViewProfile owns the query and the way out of the account; Profile
 * owns the chosen service, the listing mutations and whether the dialog is open. Deletion takes
 * two steps: the row's button only opens the dialog, and the dialog's button calls leave.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { useAccountDeletion } from '../../../account';
import { NotLoaded, useFreshQuery } from '../../../ui/Loaded';
import { Screen } from '../../../ui/Screen';
import { EmptyHead, ScreenWHeaderAnimation } from '../../../ui/ScreenWHeaderAnimation';
import { BorderLessSelect } from '../../../ui/selects/BorderLessSelect';
import { COLORS } from '../../../ui/theme';
import { AboutCard } from './AboutCard';
import { ActionRow } from './ActionRow';
import { fetchProfile, ownProfileKey, type ProviderOwnProfile } from './api';
import { DeletionDialog } from './DeletionDialog';
import { closeProviderAccount } from './deletion';
import { Facts } from './Facts';
import { ReviewsCard } from './ReviewsCard';
import { ShareCard } from './ShareCard';
import { SwitchCard } from './SwitchCard';
import { useListingSwitches } from './useListingSwitches';

/** The expert's public profile as clients see it, a service at a time, and what is decided about it. */
export function ViewProfile() {
  const own = useQuery({ queryKey: ownProfileKey, queryFn: fetchProfile });
  // It is edited on the web app, from which the expert comes back here.
  useFreshQuery(own);
  const { leave } = useAccountDeletion(closeProviderAccount);
  // The test is for data and not for success, so a profile already loaded stays on screen when a
  // later fetch fails.
  return (
    <Screen style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      {own.data ? (
        <Profile own={own.data} onDelete={leave} />
      ) : (
        <>
          <EmptyHead />
          <NotLoaded query={own} />
        </>
      )}
    </Screen>
  );
}

function Profile({ own, onDelete }: { own: ProviderOwnProfile; onDelete: () => void }) {
  const { profile, services } = own;
  // Holds an id and not the service itself, so the choice survives a refetch that brings new
  // objects.
  const [chosen, setChosen] = useState<number>();
  // Falls back to the first service before anything is chosen, and also when the chosen one is no
  // longer in the list. With services 3 and 7, undefined gives 3. An empty list gives undefined,
  // and the select is left out.
  const service = services.find(({ id }) => id === chosen) ?? services[0];
  // A service may have no listing; the parts below then get undefined, and the switches are not
  // drawn.
  const listing = profile.services.find(({ service_id }) => service_id === service?.id);
  // Called once here and shared, so that hiding from the dialog also disables the switch, and a
  // pending switch shows the dialog's button as busy.
  const switches = useListingSwitches();
  const [isAsking, setAsking] = useState(false);
  const close = () => setAsking(false);
  // AboutCard is keyed by the service, so another choice mounts it anew and its text starts folded
  // again.
  return (
    <>
      <ScreenWHeaderAnimation
        picture={profile.img}
        name={profile.name}
        title={listing?.title}
        aside={
          service && (
            <BorderLessSelect
              value={service.id}
              options={services.map(({ id, name }) => ({ label: name, value: id }))}
              onChange={setChosen}
              style={styles.select}
            />
          )
        }
      >
        <ShareCard link={listing?.link} />
        <ActionRow verification={listing?.onboarding_status} onDelete={() => setAsking(true)} />
        {listing && <SwitchCard listing={listing} switches={switches} />}
        <AboutCard key={service?.id} text={listing?.description} />
        <Facts own={own} listing={listing} />
        <ReviewsCard rating={listing?.rating} />
      </ScreenWHeaderAnimation>
      <DeletionDialog
        isOpen={isAsking}
        isHiding={switches.visibility.isPending}
        onClose={close}
        onHide={() => {
          // Sends live: false outright instead of toggling, so a profile that is hidden already is
          // not shown again. The dialog closes without waiting for the answer.
          if (listing) switches.visibility.mutate({ service_id: listing.service_id, live: false });
          close();
        }}
        onDelete={() => {
          // The dialog is told to close before the account deletion starts, so it does not stay
          // open behind it.
          close();
          onDelete();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  select: { maxWidth: '100%' },
});
