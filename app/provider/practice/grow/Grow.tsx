/*
 * Shows an expert the steps for sharing one of their public profiles, with a menu to choose it
 * when there are several. The profiles are asked for only once the store holds a user id; Loaded
 * then picks the skeleton, the failure or the steps. A 404 counts as not being listed, not as a
 * failure to retry, and ends in the same notice as an empty list.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { messageOf } from '../../../core/http/errors';
import { type Id, typedUseSelector } from '../../../core/store';
import { ErrorFallback } from '../../../ui/ErrorFallback';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { Loaded } from '../../../ui/Loaded';
import { Notice } from '../../../ui/Notice';
import { Page, SkeletonPage } from '../../../ui/Page';
import { showSnackbar } from '../../../ui/snackbar';
import { fetchProviderProfiles, isUnlisted, profileLinksKey } from './api';
import { Steps } from './Steps';

/** Ready-made ways for experts to make their public profile known. */
export function Grow() {
  const userId = typedUseSelector((state) => state.user?.id);
  return userId ? (
    <Listings userId={userId} />
  ) : (
    <Page title="Grow" size={24}>
      <NotListed />
    </Page>
  );
}

function Listings({ userId }: { userId: Id }) {
  const query = useQuery({
    queryKey: [...profileLinksKey, userId],
    queryFn: () => fetchProviderProfiles(userId),
    retry: false,
    // Without a profile it is asked again at each return: it may have been listed meanwhile.
    staleTime: ({ state }) => (state.data?.length ? Number.POSITIVE_INFINITY : 0),
  });
  const { error } = query;
  // Bound to the error object, so rendering again with the same error does not repeat the
  // snackbar.
  useEffect(() => {
    if (isUnlisted(error)) showSnackbar(error.message, { long: true });
  }, [error]);

  // A profile that has been hidden since is not shared any more.
  const links = (!isUnlisted(error) && query.data) || [];
  // Holds the id and not the link, so that a list read again brings its current name and address
  // along.
  const [chosen, choose] = useState<number>();
  // Falls back to the first link when nothing is chosen or the chosen one has left the list: with
  // ids 3 and 5 and a choice of 9, it is 3. For an empty list it stays undefined, which hides the
  // menu and brings up the notice.
  const link = links.find(({ id }) => id === chosen) ?? links[0];
  return (
    <Page
      title="Grow"
      size={24}
      choice={
        link &&
        links.length > 1 && (
          <InputDropMenu
            placeholder="Select Category"
            options={links.map(({ id, name }) => ({ label: name, value: id }))}
            value={link.id}
            onChange={(id) => typeof id === 'number' && choose(id)}
            style={styles.choice}
          />
        )
      }
    >
      <Loaded
        query={query}
        waiting={<SkeletonPage />}
        failed={(error, retry) =>
          isUnlisted(error) ? (
            <NotListed />
          ) : (
            <ErrorFallback message={messageOf(error)} action={{ action: retry }} />
          )
        }
      >
        {() => (link ? <Steps link={link} /> : <NotListed />)}
      </Loaded>
    </Page>
  );
}

const NotListed = () => (
  <Notice
    icon="person-circle-outline"
    title="Profile not found"
    text="Please make sure your profile is listed to access Grow tools."
  />
);

const styles = StyleSheet.create({
  choice: { width: 150 },
});
