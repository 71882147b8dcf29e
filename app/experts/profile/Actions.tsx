/*
 * Shows a row of buttons under an expert's profile. Switch and Report open other screens with the
 * ids from the route, while Rate is handed back to the caller through onRate. In the provider
 * edition Report is the one that remains.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { useParams } from '../../core/navigation/useParams';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../ui/theme';
import { Band } from './CollapsibleSection';

/** What can be done about the expert. Other experts can only report one. */
export function Actions({ onRate }: { onRate: () => void }) {
  // The id is that of the expert on show. It goes out as provider_id to one screen and as
  // complaint_against to the other.
  const { id, service_id } = useParams<'ProviderProfile'>();
  const navigation = useNavigation();
  return (
    <Band style={styles.row}>
      {!isProviderEdition && (
        <>
          <Action
            icon="refresh-ccw"
            label="Switch"
            onPress={() => navigation.navigate('SwitchFeedback', { service_id, provider_id: id })}
          />
          <Action icon="star" label="Rate" onPress={onRate} />
        </>
      )}
      <Action
        icon="alert-circle"
        label="Report"
        onPress={() => navigation.navigate('Complaint', { complaint_against: id })}
      />
    </Band>
  );
}

interface ActionProps {
  /**
   * Taken from the props of Feather, so a name that the icon set lacks does not compile.
   */
  icon: ComponentProps<typeof Feather>['name'];
  label: string;
  onPress: () => void;
}

/**
 * Icon and word lie in one pressable area, which is read out by the same word that it shows.
 */
const Action = ({ icon, label, onPress }: ActionProps) => (
  <Press accessibilityLabel={label} onPress={onPress} style={styles.action}>
    <Feather name={icon} size={26} color={COLORS.blueLight} />
    <DefaultText size={13} color={COLORS.textColorMid}>
      {label}
    </DefaultText>
  </Press>
);

/**
 * Even spacing suits both editions: three actions are spread over the row, and a single one stands
 * in its middle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: SPACE.sm },
  action: {
    minWidth: 80,
    minHeight: TOUCH,
    alignItems: 'center',
    gap: SPACE.xs,
    padding: SPACE.xs,
  },
});
