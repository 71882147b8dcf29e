import { type UseQueryResult, useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { saveOver } from '../../core/http/saveOver';
import { Card } from '../../ui/Card';
import { NotLoaded, RetryLine, useFreshQuery } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { showSnackbar } from '../../ui/snackbar';
import { Small } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useRecordForm } from '../../ui/useRecordForm';
import { useUnsaved } from '../../ui/useUnsaved';
import { ActionButton } from '../ActionButton';
import { Setting, TabHead } from '../cards';
import {
  type NotificationPreference,
  noticesKey,
  noticesQuery,
  updateNotificationPreference,
} from './api';
import { NOTIFICATION_PREF_ITEMS, preferencesOf } from './preferences';

/** Which notices the user wants. */
export function NotificationPrefsTab({
  query,
}: {
  query: UseQueryResult<Partial<NotificationPreference> | null>;
}) {
  useFreshQuery(query);
  const isKnown = query.data !== undefined;
  const { values, change, changes, hasChanges, sending } = useRecordForm(
    preferencesOf(query.data ?? null),
    noticesKey,
  );
  useUnsaved(hasChanges);
  const cache = useQueryClient();
  const save = useChange({
    mutationKey: ['update-notification-preference'],
    mutationFn: sending((changes) =>
      saveOver(
        { ...noticesQuery, select: preferencesOf },
        (newest) => ({ ...newest, ...changes }),
        updateNotificationPreference,
      ),
    ),
    onSuccess: () => {
      showSnackbar('Notification preferences saved!', { tone: 'success' });
      void cache.invalidateQueries({ queryKey: noticesKey });
    },
  });

  return (
    <View style={styles.tab}>
      <TabHead
        title="Notification Preferences"
        subtitle="Choose what updates you'd like to receive"
      />
      {/* Whoever saw the usual choice in place of their own would save it with the first press. */}
      {!isKnown && (
        <NotLoaded
          query={query}
          waiting={<Spinner />}
          failed={(error, retry) => <RetryLine error={error} retry={retry} />}
        />
      )}
      {NOTIFICATION_PREF_ITEMS.map(({ key, title, subtitle }) => (
        <Card key={key} style={styles.card}>
          <Setting
            title={title}
            subtitle={subtitle}
            value={isKnown && values[key]}
            disabled={!isKnown}
            onChange={(isOn) => change({ [key]: isOn })}
          />
        </Card>
      ))}
      <Small poppins color={PALETTE.gray[500]} style={styles.note}>
        Notification delivery via Email & Push
      </Small>
      {hasChanges && (
        <ActionButton
          icon="save"
          label="Save Preferences"
          isMain
          isBusy={save.isPending}
          onPress={() => save.mutate(changes)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { gap: SPACE.md },
  card: { paddingVertical: SPACE.sm },
  note: { textAlign: 'center' },
});
