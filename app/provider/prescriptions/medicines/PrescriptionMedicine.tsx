/*
 * Shows one prescribed medicine with its dosage, duration and notes, and lets the expert take it
 * off the prescription. The route's two ids feed a query that loads the record together with its
 * translated texts, and a placeholder page stands in until there is data. The removal runs as a
 * mutation under the prescription's shared change key: success leaves the screen, and the
 * prescription and the lists are refreshed however it ends.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet } from 'react-native';
import { messageOf } from '../../../core/http/errors';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { NotLoaded } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { showFailure } from '../../../ui/snackbar';
import { BoldText, DefaultText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { removeMedicine } from '../changes';
import { MedicineName } from '../MedicineName';
import { changesOf, prescribedQuery, refreshPrescription } from '../queries';
import { PRESCRIBED_MEDICINE } from '../texts';
import { Waiting } from '../Waiting';
import { DosageCard } from './DosageCard';

/**
 * Shown for an amount that is undefined and for a duration without its number or its unit, so that
 * a gap in a dose is seen as one.
 */
const UNKNOWN = 'N/A';

/** A medicine on the prescription, which can be taken off it. */
export function PrescriptionMedicine() {
  const { prescription_medicine_id, prescription_id } = useParams<'PrescriptionMedicine'>();
  const navigation = useNavigation();
  const leave = useLeave();
  const query = useQuery(prescribedQuery(prescription_id, prescription_medicine_id));
  const remove = useChange({
    mutationKey: changesOf(prescription_id),
    mutationFn: () => removeMedicine(prescription_medicine_id),
    onSuccess: () => leave(),
    onError: (error) => {
      // Here the button comes back. Elsewhere the expert believes that the medicine is gone.
      if (!navigation.isFocused()) showFailure(messageOf(error));
    },
    // Also after a failure: only the answer may have got lost.
    onSettled: () => void refreshPrescription(prescription_id),
  });

  // Asks for data, not for an error: a medicine that was loaded once stays in sight when a later
  // refetch fails. The title is empty while fetching, as the translated one comes with the data.
  if (!query.data) {
    return (
      <Page title={query.isError && !query.isFetching ? PRESCRIBED_MEDICINE.medicine : ''}>
        <NotLoaded query={query} waiting={<Waiting />} />
      </Page>
    );
  }

  const { translation: texts, prescription_medicine } = query.data;
  const { medicine, dosage, duration, duration_type, notes } = prescription_medicine;
  // The default for `amount` catches only undefined, so a dose of 0 stays 0. A duration of 2 with
  // "week" reads "2 week(s)", a missing number "N/A week(s)", and a missing type "N/A" alone,
  // whatever the number.
  return (
    <Page title={texts.medicine}>
      <ScrollView contentContainerStyle={styles.content}>
        <Card>
          <MedicineName medicine={medicine} />
        </Card>
        <DosageCard
          texts={texts}
          rows={dosage.map(({ amount = UNKNOWN, time, event }) => ({
            amount,
            time: time.name,
            event: event.name,
          }))}
        />
        <Card>
          <DefaultText size={14}>
            <BoldText>{`${texts.duration} :`}</BoldText>
            {`\u00a0 ${duration_type ? `${duration ?? UNKNOWN} ${duration_type}(s)` : UNKNOWN}`}
          </DefaultText>
        </Card>
        <Card>
          <DefaultText size={14}>
            <BoldText>{`${texts.notes} : `}</BoldText>
            {notes}
          </DefaultText>
        </Card>
        <FormButton
          label={texts['remove-prescription-medicine']}
          tone="danger"
          isBusy={remove.isPending}
          onPress={() => remove.mutate()}
        />
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({ content: { gap: SPACE.md, padding: SPACE.lg } });
