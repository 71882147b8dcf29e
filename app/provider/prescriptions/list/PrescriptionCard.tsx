/*
 * Shows one prescription in a list and decides what a press on it does, depending on whether it is
 * completed and which edition of the app is running. The memo skips renders as long as the summary
 * is the same object, so the clock hook inside is what lets the age move on in a list that stays
 * open. A completed prescription leads to its document, an incomplete one to the editor, and where
 * neither applies the card cannot be pressed.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../../core/config/editions';
import { openAddress } from '../../../core/links/openAddress';
import { Card } from '../../../ui/Card';
import { Portrait } from '../../../ui/Portrait';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import { useLocalTimes } from '../../../ui/useClock';
import { ageOf } from '../age';
import { weightOf } from '../names';
import type { PrescriptionSummary } from '../records';

/** A prescription among others: an expert goes on writing it, and once issued its document opens. */
export const PrescriptionCard = memo(function PrescriptionCard({
  prescription,
}: {
  prescription: PrescriptionSummary;
}) {
  // The age follows the day.
  useLocalTimes();
  const navigation = useNavigation();
  const { id, completed, link, complaint, patient, provider, service } = prescription;
  const age = ageOf(patient.dob);
  // An unknown age takes its comma with it: "FEMALE, 34 Yrs" or just "FEMALE". The check is
  // against undefined, so that an age of 0 is still shown.
  const who = `${patient.gender.toUpperCase()}${age === undefined ? '' : `, ${age} Yrs`}`;

  // There are four outcomes. Completed with a link opens the document; completed without one
  // yields the empty link itself; incomplete in the provider edition opens the editor with this
  // id; incomplete elsewhere yields false. The edition is asked only for incomplete ones, so a
  // finished document opens in both.
  const open = completed
    ? link && (() => void openAddress(link))
    : isProviderEdition && (() => navigation.navigate('EditPrescription', { prescription_id: id }));
  // What is not a function, be it false or an empty link, becomes undefined here, so the card gets
  // no press handler at all.
  return (
    <Press onPress={open || undefined}>
      <Card style={styles.card}>
        <Portrait uri={patient.user_img} size={48} />
        <View style={styles.texts}>
          <View style={styles.row}>
            <BoldText size={15} color={COLORS.blueDark} style={styles.start}>
              {patient.user_name}
            </BoldText>
            <DefaultText size={12} color={PALETTE.gray[600]}>{`Id: ${id}`}</DefaultText>
          </View>
          <BoldText size={13}>{`${provider.name} - ${service.service_name}`}</BoldText>
          <DefaultText size={13} numberOfLines={1}>
            {`Complaint : ${complaint}`}
          </DefaultText>
          <View style={styles.row}>
            <DefaultText size={13} style={styles.start}>
              {who}
            </DefaultText>
            <DefaultText size={13}>{weightOf(patient)}</DefaultText>
          </View>
          {!completed && (
            <View style={[styles.row, styles.status]}>
              <DefaultText size={13} style={styles.start}>
                {'Status : '}
              </DefaultText>
              <BoldText size={13} color={PALETTE.yellow[700]}>
                Incomplete
              </BoldText>
            </View>
          )}
        </View>
      </Card>
    </Press>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: SPACE.md },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  start: { flex: 1 },
  status: {
    marginTop: SPACE.sm,
    paddingTop: SPACE.sm,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
});
