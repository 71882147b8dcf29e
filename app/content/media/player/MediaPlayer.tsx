/*
 * Loads a medium and its playing address and mounts a Player once both are there. Medium owns the
 * start, which says where, how fast and whether a player begins. A new start raises a count that
 * serves as the Player's key, so renewing the address or changing the language replaces the player
 * instead of altering the running one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import { LightStatusBar } from '../../../ui/LightStatusBar';
import { Loaded } from '../../../ui/Loaded';
import { Spinner } from '../../../ui/loaders';
import { MEDIA } from '../look';
import { failedOnDark } from '../MediaScreen';
import { MediaHeader } from './MediaHeader';
import { Player, type Start } from './Player';
import { parsePathwayParams } from './pathwayParams';
import { useMedia } from './useMedia';

/** Plays one medium. */
export function MediaPlayer() {
  const { mediaId, url } = useParams<'MediaPlayer'>();
  return (
    <View style={styles.screen}>
      <LightStatusBar />
      {/* A link may open another medium over this one: that is a new start. */}
      <Medium key={`${mediaId} ${url}`} mediaId={mediaId} url={url} />
    </View>
  );
}

function Medium({ mediaId, url }: { mediaId: number; url?: string }) {
  const { detail, version, address, choice, renewal } = useMedia(mediaId);
  const [start, setStart] = useState<Start & { count: number }>({ count: 0 });
  // Takes the count from the latest state, so two calls in a row give two different keys, such as
  // 1 and 2.
  const begin = (next: Start) => setStart(({ count }) => ({ ...next, count: count + 1 }));
  const header = <MediaHeader title={detail.data?.title} subtitle={detail.data?.subtitle} />;
  // Shared by both Loaded below, so the header stays in place from one stage to the next.
  const stages = {
    waiting: (
      <>
        {header}
        <Spinner isOnDark size="large" style={styles.fill} />
      </>
    ),
    failed: (error: Error, retry: () => void) => (
      <>
        {header}
        {failedOnDark(error, retry)}
      </>
    ),
  };
  // Takes the Player off the screen while a language is being chosen. If the choice fails, it
  // mounts again from the start saved beforehand.
  if (choice.isPending) return stages.waiting;
  return (
    <Loaded query={detail} {...stages}>
      {(media) => (
        <Loaded query={address} {...stages}>
          {(file) => (
            <Player
              key={start.count}
              start={start}
              address={file}
              media={media}
              version={version}
              activity={parsePathwayParams(url)}
              isRenewing={renewal.isPending}
              onRenew={({ progress, duration, speed }) =>
                renewal.mutate(undefined, {
                  // Runs only on success, so a failed renewal leaves the present player mounted.
                  onSuccess: () => begin({ state: { progress, duration, speed }, plays: true }),
                })
              }
              onLanguage={(wanted, { progress, duration, speed }) => {
                // Keep the place in this language: the other one may not come.
                begin({ state: { progress, duration, speed } });
                // Passes the speed alone: the new language does not take over the place reached in
                // the old one.
                choice.mutate(wanted, { onSuccess: () => begin({ state: { speed } }) });
              }}
            />
          )}
        </Loaded>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MEDIA.page },
  fill: { flex: 1 },
});
