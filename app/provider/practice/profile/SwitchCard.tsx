/*
 * Draws two switches for one listing and turns each change into a mutation. The switches keep no
 * state of their own: their positions come from the listing, so they move when new listing data is
 * passed in.
 */
import { StyleSheet } from 'react-native';
import { SwitchRow } from '../../../ui/Toggle';
import { SPACE } from '../../../ui/theme';
import type { ProviderServiceListing } from './api';
import { Section } from './cards';
import type { useListingSwitches } from './useListingSwitches';

interface Props {
  listing: ProviderServiceListing;
  /**
   * Made by the caller, so that other parts of the page can share the same mutations and see the
   * same pending state.
   */
  switches: ReturnType<typeof useListingSwitches>;
}

/** What clients find of a service. One that cannot be listed yet has nothing to switch. */
export function SwitchCard({ listing, switches: { visibility, freeTrial } }: Props) {
  const { service_id, listing_status, is_free_trial_enabled } = listing;
  // Any other status, one unknown to this code included, hides both switches, the free trial too.
  if (listing_status !== 'listed' && listing_status !== 'unlisted') return null;
  // Each change sends the opposite of what the listing says now: "unlisted" sends live: true. A
  // switch is disabled while its own mutation is pending.
  return (
    <Section style={styles.card}>
      <SwitchRow
        label="Profile Visibility"
        note="Turn on to show your profile to clients searching on Quelmo websites."
        value={listing_status === 'listed'}
        disabled={visibility.isPending}
        onChange={() => visibility.mutate({ service_id, live: listing_status !== 'listed' })}
      />
      <SwitchRow
        label="Free Trial"
        note="Turn on to allow for new clients to book a free 15-minute trial."
        value={is_free_trial_enabled}
        disabled={freeTrial.isPending}
        onChange={() =>
          freeTrial.mutate({ service_id, is_free_trial_enabled: !is_free_trial_enabled })
        }
      />
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
});
