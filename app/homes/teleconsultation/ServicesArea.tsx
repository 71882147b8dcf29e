/*
 * Picks one of three cards by the state of the service list: an alert with a retry button, a
 * dashed notice, or a card with one tile for each service. It fetches nothing itself; the parent
 * passes the list, the busy flag and the function that asks again, and `specialityOf` turns a
 * service into a tile.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../ui/Card';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { KeyServicesHomeCard } from '../cards/KeyServicesHomeCard';
import type { TeleconsultationService } from './api';
import { specialityOf } from './specialities';

interface Props {
  /** Absent when they could not be read. */
  services: TeleconsultationService[] | null | undefined;
  /**
   * The home passes the query's `isFetching`, so this is also true during a fetch that the button
   * did not start.
   */
  isRetrying: boolean;
  retry: () => void;
}

/** The specialists whom the user can consult. */
export function ServicesArea({ services, isRetrying, retry }: Props) {
  // Stands above the early returns because hooks must run in the same order on every render. Null
  // and undefined both give an empty list here; the checks below tell them apart.
  const data = useMemo(
    () => ({ title: 'Speciality', content: (services ?? []).map(specialityOf) }),
    [services],
  );
  // Strictly undefined. Null, which the fetch gives for an answer that tells nothing of services,
  // fails this check and the next one, so it reaches the last card with an empty `content`.
  if (services === undefined) {
    return (
      <Card style={[styles.notice, styles.failed]}>
        <DefaultText
          size={14}
          color={PALETTE.red[700]}
          accessibilityRole="alert"
          style={styles.text}
        >
          Something went wrong while fetching services.
        </DefaultText>
        <Press isBusy={isRetrying} onPress={retry} style={styles.retry}>
          <BoldText size={14} color={PALETTE.red[700]}>
            Retry
          </BoldText>
        </Press>
      </Card>
    );
  }
  if (services?.length === 0) {
    return (
      <Card style={[styles.notice, styles.empty]}>
        <BoldText size={16}>No services available</BoldText>
        <DefaultText size={14} color={PALETTE.gray[500]} style={styles.text}>
          You currently have no active teleconsultation services. Please check your plan or contact
          support.
        </DefaultText>
      </Card>
    );
  }
  return <KeyServicesHomeCard data={data} />;
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: SPACE.xs, borderWidth: 1, boxShadow: 'none' },
  failed: { borderColor: PALETTE.red[200], backgroundColor: PALETTE.red[50] },
  empty: { borderStyle: 'dashed', borderColor: PALETTE.gray[300] },
  text: { textAlign: 'center' },
  retry: { minWidth: TOUCH, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
