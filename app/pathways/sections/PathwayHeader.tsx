/*
 * Offers the services in a select and converts between its string values and the numeric ids that
 * the screens hold.
 */
import { StyleSheet } from 'react-native';
import { BorderLessSelect } from '../../ui/selects/BorderLessSelect';
import type { PathwayService } from '../records';

interface Props {
  availableServices: { value: string; label: string }[];
  selectedServiceId: number;
  setSelectedServiceId: (serviceId: number) => void;
  /** The services are not there yet. */
  isLoading?: boolean;
}

/**
 * The entry for all services comes first, with the value 0, and is there even while services is
 * undefined. A screen that starts on 0 therefore has a matching option before the services are
 * loaded.
 */
export const serviceOptions = (services: PathwayService[] | undefined, all: string) => [
  { value: '0', label: all },
  ...(services ?? []).map(({ id, service_name }) => ({ value: String(id), label: service_name })),
];

/** The service that a pathway screen is about, in its title bar. */
export const PathwayHeader = ({
  availableServices,
  selectedServiceId,
  setSelectedServiceId,
  isLoading = false,
}: Props) => (
  <BorderLessSelect
    options={availableServices}
    value={String(selectedServiceId)}
    onChange={(value) => setSelectedServiceId(Number(value))}
    style={isLoading && styles.off}
  />
);

const styles = StyleSheet.create({ off: { pointerEvents: 'none', opacity: 0.5 } });
