import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../../core/config/constants/colors';
import { Toggle } from '../../../ui/Toggle';
import { BoldText, Small } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import type { ProviderServiceListing } from './api';
import { Section } from './cards';
import type { useListingSwitches } from './useListingSwitches';

interface Props {
  listing: ProviderServiceListing;
  switches: ReturnType<typeof useListingSwitches>;
}

/** What clients find of a service. One that cannot be listed yet has nothing to switch. */
export function SwitchCard({ listing, switches: { visibility, freeTrial } }: Props) {
  const { service_id, listing_status, is_free_trial_enabled } = listing;
  if (listing_status !== 'listed' && listing_status !== 'unlisted') return null;
  return (
    <Section style={styles.card}>
      <Switch
        title="Profile Visibility"
        note="Turn on to show your profile to clients searching on Quelmo websites."
        value={listing_status === 'listed'}
        isBusy={visibility.isPending}
        onChange={() => visibility.mutate({ service_id, live: listing_status !== 'listed' })}
      />
      <Switch
        title="Free Trial"
        note="Turn on to allow for new clients to book a free 15-minute trial."
        value={is_free_trial_enabled}
        isBusy={freeTrial.isPending}
        onChange={() =>
          freeTrial.mutate({ service_id, is_free_trial_enabled: !is_free_trial_enabled })
        }
      />
    </Section>
  );
}

interface SwitchProps {
  title: string;
  note: string;
  value: boolean;
  isBusy: boolean;
  onChange: () => void;
}

const Switch = ({ title, note, value, isBusy, onChange }: SwitchProps) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <BoldText size={15} color={COLORS.textColorDark}>
        {title}
      </BoldText>
      <Small poppins color={PALETTE.gray[600]}>
        {note}
      </Small>
    </View>
    <Toggle label={title} value={value} disabled={isBusy} onChange={onChange} />
  </View>
);

const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1 },
});
