/*
 * Fetches a group's invite link when the dialog opens and offers two actions on it, sharing and
 * resetting. The reset does not deliver the new link itself: once it settles, the query fetches
 * again, and the text on show always comes from the query's data. While a fetch runs, bars stand
 * in for the link and both rows are disabled. A failed fetch is told twice, as a snackbar by the
 * effect and as an alert that takes the place of the link and its rows.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { share } from '../../core/platform/share';
import { Dialog } from '../../ui/Dialog';
import { Disc } from '../../ui/Disc';
import { Press } from '../../ui/Press';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { showFailure } from '../../ui/snackbar';
import { DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { getInviteLink, groupKeys, type RoomId, resetInviteLink } from './api';

/** The group's invite link: to share it, or to replace it when it went too far. */
export function InvitePop({ roomId, onClose }: { roomId: RoomId; onClose: () => void }) {
  const link = useQuery({
    queryKey: groupKeys.inviteLink(roomId),
    queryFn: () => getInviteLink(roomId),
    // An older link may have been reset since, so it is never shown while the current one loads.
    staleTime: 0,
    gcTime: 0,
  });
  // Nothing can wait for the refetch, since its promise is dropped with `void`. So `isPending`
  // covers the reset alone, and `isFetching` takes over for the fetch that follows.
  const reset = useChange({
    mutationFn: () => resetInviteLink(roomId),
    // Also after a failure: the link on show may be the old one by now, which leads nowhere.
    onSettled: () => void link.refetch(),
  });
  // TanStack Query keeps the last data, and the error beside it, while it fetches again. That is
  // why the render below asks for `isFetching` too: without it the replaced link would stay on
  // show until the new one arrives.
  const { error, isFetching, data } = link;
  // Bound to the error object, so a re-render with the same failure brings no second snackbar,
  // while a new failure does.
  useEffect(() => {
    if (error) showFailure(messageOf(error));
  }, [error]);

  // Does nothing before there is a link. A rejected share ends here and leaves the dialog as it
  // is.
  const shareLink = () => {
    if (data) share(data.inviteLink, data.inviteLink).catch(() => {});
  };

  // `expiresIn` leaves today out, so one is added for display: 0 reads "Expires in 1 Days" and 6
  // reads "Expires in 7 Days". The test is against undefined, not for truth, as a 0 must still be
  // shown.
  return (
    <Dialog onClose={onClose} style={styles.box}>
      {error && !isFetching ? (
        <DefaultText
          size={14}
          color={PALETTE.red[600]}
          accessibilityRole="alert"
          style={styles.part}
        >
          Something went wrong try again later
        </DefaultText>
      ) : (
        <>
          <Small poppins color={PALETTE.red[600]} style={styles.part}>
            !! People who follow this link can join this group without admin approval
          </Small>
          <View style={[styles.part, styles.link]}>
            <Disc>
              <Feather name="link" size={20} color="white" />
            </Disc>
            {data && !isFetching ? (
              <View style={styles.fill}>
                <DefaultText size={14} color={COLORS.blueDark}>
                  {data.inviteLink}
                </DefaultText>
                {data.expiresIn === undefined ? null : (
                  <Small poppins color={PALETTE.gray[500]} style={styles.expiry}>
                    {`Expires in ${data.expiresIn + 1} Days`}
                  </Small>
                )}
              </View>
            ) : (
              <Skeletons style={styles.fill}>
                <Skeleton style={[styles.bone, { width: '80%' }]} />
                <Skeleton style={[styles.bone, { width: '50%' }]} />
              </Skeletons>
            )}
          </View>
          <View style={styles.divider} />
          <Row icon="share-2" text="Share link" isDisabled={isFetching} onPress={shareLink} />
          <Row
            icon="refresh-cw"
            text="Reset link"
            isDisabled={isFetching}
            isBusy={reset.isPending}
            onPress={() => reset.mutate()}
          />
        </>
      )}
    </Dialog>
  );
}

const Row = (props: {
  icon: ComponentProps<typeof Feather>['name'];
  text: string;
  isDisabled: boolean;
  /**
   * Left out by the share row, which has no request of its own.
   */
  isBusy?: boolean;
  onPress: () => void;
}) => (
  <Press
    isRow
    isBusy={props.isBusy}
    disabled={props.isDisabled}
    onPress={props.onPress}
    style={styles.row}
  >
    <Feather name={props.icon} size={20} color={COLORS.textColorMid} />
    <DefaultText size={15} style={styles.fill}>
      {props.text}
    </DefaultText>
  </Press>
);

const styles = StyleSheet.create({
  box: { paddingVertical: SPACE.lg },
  part: { paddingHorizontal: SPACE.lg },
  fill: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, marginVertical: SPACE.lg },
  expiry: { textAlign: 'right', marginTop: SPACE.xs },
  bone: { height: 12, marginVertical: 5 },
  divider: { height: 1, backgroundColor: PALETTE.gray[200] },
  row: {
    minHeight: TOUCH + 4,
    paddingHorizontal: SPACE.lg,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
  },
});
