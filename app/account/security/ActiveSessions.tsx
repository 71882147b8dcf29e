/*
 * Shows the sessions of the account as rows in a card and lets the user revoke any but the current
 * one. The list comes from a query, and one shared mutation serves all the rows: its pending state
 * disables every button, while its variables tell which row is the busy one. After a success the
 * same query key is used to have the list read again. Waiting, failure and an empty list each have
 * their own view inside the card.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { timeAgo, utcDate } from '../../core/dates/dates';
import { readSoon } from '../../core/http/readAgain';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { Loaded, RetryLine } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { NoRows } from '../../ui/NoRows';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, Small, Tiny } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useClock } from '../../ui/useClock';
import { CardHead } from '../cards';
import { type ActiveSession, getActiveSessions, revokeSession, sessionsKey } from './api';

/** The phones that are signed in to the account, and the way to sign one out. */
export function ActiveSessions() {
  // The key is shared with revokeSession and with the reading after a success, so all three
  // concern the same cached list.
  const sessions = useQuery({ queryKey: sessionsKey, queryFn: getActiveSessions });
  // The id passed to mutate stays in revoke.variables while the request runs. With sessions 4 and
  // 7 listed and 7 being revoked, row 7 shows as busy and both rows are disabled, so a second
  // revoke cannot overlap the first.
  const revoke = useChange({
    mutationFn: revokeSession,
    onSuccess: () => {
      showSnackbar('Session revoked successfully');
      return readSoon(sessionsKey);
    },
  });
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <CardHead icon="globe" title="Active Sessions" subtitle="Devices currently signed in" />
      </View>
      <Loaded
        query={sessions}
        waiting={<Spinner style={styles.wait} />}
        failed={(error, retry) => <RetryLine error={error} retry={retry} />}
      >
        {(list) =>
          list.length > 0 ? (
            list.map((session) => (
              <Row
                key={session.id}
                session={session}
                isBusy={revoke.isPending && revoke.variables === session.id}
                disabled={revoke.isPending}
                onRevoke={() => revoke.mutate(session.id)}
              />
            ))
          ) : (
            <NoRows text="No active sessions found" />
          )
        }
      </Loaded>
    </Card>
  );
}

interface RowProps {
  session: ActiveSession;
  /** It is being ended. */
  isBusy: boolean;
  /** One of them is. */
  disabled: boolean;
  /**
   * Takes no id: the parent has already bound the session's own.
   */
  onRevoke: () => void;
}

/**
 * The current session gets a badge in place of the button, so the user cannot sign out the phone
 * in hand from this list.
 */
function Row({ session, isBusy, disabled, onRevoke }: RowProps) {
  const { device, ip, app_name, last_active, is_current } = session;
  // Passed as a function, so that the age can be worked out anew as time goes by. An empty
  // last_active gives an empty text, which the filter below drops along with an empty ip or
  // app_name: if only app_name is filled in, the line is that name with no stray dots.
  const lastActive = useClock(() => (last_active ? timeAgo(utcDate(last_active)) : ''));
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.name}>
          <BoldText size={14} style={styles.device}>
            {device || 'Unknown Device'}
          </BoldText>
          {is_current && (
            <View style={styles.badge}>
              <Tiny poppins color={PALETTE.green[800]}>
                Current
              </Tiny>
            </View>
          )}
        </View>
        <Small poppins color={PALETTE.gray[600]}>
          {[ip, app_name, lastActive].filter(Boolean).join(' · ')}
        </Small>
      </View>
      {!is_current && (
        <FormButton
          isSmall
          isOutlined
          label="Revoke"
          about={device}
          tone="danger"
          isBusy={isBusy}
          disabled={disabled}
          onPress={onRevoke}
        />
      )}
    </View>
  );
}

/**
 * The name shrinks and its line may wrap, so a long device name leaves room for the badge or moves
 * it below, and does not push the button out of the row.
 */
const styles = StyleSheet.create({
  card: { paddingBottom: SPACE.xs },
  head: { paddingBottom: SPACE.sm },
  wait: { marginVertical: SPACE.md },
  row: {
    marginTop: SPACE.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: PALETTE.gray[300],
  },
  texts: { flex: 1 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.sm },
  device: { flexShrink: 1 },
  badge: {
    paddingHorizontal: SPACE.sm,
    borderRadius: RADIUS.pill,
    backgroundColor: PALETTE.green[100],
  },
});
