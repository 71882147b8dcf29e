/*
 * Shows a client's head, summary and possible actions for one chosen service, with a select in the
 * page's head when the client has several. The list of services is loaded first or alongside, and
 * settles which service is valid; the profile is then loaded for that service. The chosen id
 * drives the profile query, the select and the actions, so they stay in step.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import { sameId } from '../../../core/store/sameId';
import { NotLoaded, useFreshQuery } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { BorderLessSelect } from '../../../ui/selects/BorderLessSelect';
import { SPACE } from '../../../ui/theme';
import { ActionGrid } from './ActionGrid';
import { type ClientProfile, get_user_profile, getClientServices, hubKeys } from './api';
import { ClientHead } from './ClientHead';
import { Summary } from './Summary';

/** One client in one service: who they are, and all that the expert can do for them. */
export function UserDetails() {
  const { user_id, service_id } = useParams<'UserDetails'>();
  // Another client for the open screen is a new opening.
  return <Client key={`${user_id} ${service_id}`} userId={user_id} first={service_id} />;
}

function Client({ userId, first }: { userId: number; first?: number }) {
  const services = useQuery({
    queryKey: hubKeys.services(userId),
    queryFn: () => getClientServices(userId),
  });
  useFreshQuery(services);
  // Empty until the services have arrived, which also keeps the check below from replacing the
  // service too early.
  const { data: offered = [] } = services;

  // Some chats belong to no service, and name 0.
  const [serviceId, choose] = useState(first || undefined);
  // Opened for service 7 while the client has 3 and 5, the screen moves to 3. With an empty list
  // it keeps 7. The new choice is itself in the list, so setting it while rendering happens once
  // and not in a loop.
  const isOffered = offered.some(({ id }) => sameId(id, serviceId));
  // It stays while the client has it: "Drop" must never end another one than the expert has seen.
  if (offered[0] && !isOffered) choose(offered[0].id);

  // The service is part of the key, so each choice has a cache entry of its own and one service's
  // profile is not shown for another.
  const profile = useQuery({
    queryKey: hubKeys.profile(userId, serviceId),
    // The 0 only satisfies the parameter's type; `enabled` holds back the automatic fetch while no
    // service is known.
    queryFn: () => get_user_profile(userId, serviceId ?? 0),
    enabled: serviceId !== undefined,
  });
  useFreshQuery(profile);

  // Without a service the profile query has nothing to load, so the page waits for the services
  // instead. If these turn out empty, the page still appears, with the name "User" and no summary.
  const needed = serviceId === undefined ? services : profile;
  const client = { user_id: userId, service_id: serviceId };
  return (
    <Page
      title={needed.data ? `${nameOf(profile.data)}'s Profile` : ''}
      choice={
        offered.length > 1 && (
          <BorderLessSelect
            options={offered.map(({ id, display_name, service_name }) => ({
              value: id,
              label: display_name || service_name,
            }))}
            value={offered.find(({ id }) => sameId(id, serviceId))?.id}
            onChange={choose}
          />
        )
      }
    >
      {needed.data ? (
        <ScrollView contentContainerStyle={styles.page}>
          <ClientHead client={client} name={nameOf(profile.data)} user={profile.data?.user} />
          {profile.data && <Summary profile={profile.data} />}
          <ActionGrid client={client} profile={profile.data} />
        </ScrollView>
      ) : (
        <NotLoaded query={needed} />
      )}
    </Page>
  );
}

/**
 * Covers both a profile that is not there and an empty name.
 */
const nameOf = (profile?: ClientProfile) => profile?.user.name || 'User';

const styles = StyleSheet.create({
  page: { gap: SPACE.lg, padding: SPACE.lg },
});
