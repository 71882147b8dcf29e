/*
 * Shows one switch for each notification preference and, as a second component, the button that
 * saves them. Neither keeps state of its own: the tab reads `values` and reports a flipped switch
 * through `change`, the foot calls `save` and shows `isSaving`. The caller has to hand both the
 * same `notices`, or the button would save another form than the one on show.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { NotLoaded, RetryLine, useFreshQuery } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { Setting, TabHead } from '../cards';
import { NOTIFICATION_PREF_ITEMS } from './preferences';
import type { NoticesForm } from './useNotices';

/** Which notices the user wants. */
export function NotificationPrefsTab({ notices }: { notices: NoticesForm }) {
  const { query, values, change } = notices;
  useFreshQuery(query);
  // Asks for the data and not for the outcome of the last request, so the switches stay usable as
  // long as `data` is there, even if a later load fails. Until then each switch stands off and
  // disabled, whatever `values` holds.
  const isKnown = query.data !== undefined;
  return (
    <View style={styles.tab}>
      <TabHead
        title="Notification Preferences"
        subtitle="Choose what updates you'd like to receive"
      />
      {/* Do not show the defaults meanwhile: the first press would save them over the own choice. */}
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
    </View>
  );
}

/** At the foot of the screen: below the last notice hardly anybody would see it. */
export const SaveNotices = ({ notices: { isSaving, save } }: { notices: NoticesForm }) => (
  <KeyboardFoot>
    <FormButton icon="save-outline" label="Save Preferences" isBusy={isSaving} onPress={save} />
  </KeyboardFoot>
);

const styles = StyleSheet.create({
  tab: { gap: SPACE.md },
  card: { paddingVertical: SPACE.sm },
  note: { textAlign: 'center' },
});
