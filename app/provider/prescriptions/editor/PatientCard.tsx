/*
 * Sums up the person a prescription is written for: portrait, name, country, then gender with age,
 * and weight. The whole card is one press target, and the pencil in its corner is only a sign of
 * that, without a handler of its own. Lines whose text comes out empty are not rendered, so a
 * sparse record gives a shorter card and not blank rows.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { Portrait } from '../../../ui/Portrait';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import { ageOf } from '../age';
import { weightOf } from '../names';
import type { PrescriptionPatient } from '../records';
import type { EditorTexts } from '../texts';

interface Props {
  patient: PrescriptionPatient;
  texts: EditorTexts;
  onPress: () => void;
}

/** Whom the prescription is for. */
export function PatientCard({ patient, texts, onPress }: Props) {
  const { user, gender, dob, country } = patient;
  const age = ageOf(dob);
  // The gender doubles as a key into the translated texts, and the cast is needed because it may
  // be a word they have no entry for. Such a word is shown in capitals, so "other" without an
  // entry becomes "OTHER". An empty gender stays falsy and is filtered out below.
  const named = gender && ((texts as Record<string, string>)[gender] ?? gender.toUpperCase());
  // The age is compared with undefined and not tested for truth, because 0 is a valid age and must
  // give "0 yrs". Filtering before the join also drops the comma of a missing part: "Male, 34
  // yrs", "34 yrs" or an empty string.
  const who = [named, age !== undefined && `${age} yrs`].filter(Boolean).join(', ');
  const weight = patient.weight_unit ? weightOf(patient) : '';
  return (
    <Press onPress={onPress}>
      <Card style={styles.card}>
        <Portrait uri={user.img} size={56} />
        <View style={styles.texts}>
          <View style={styles.head}>
            <BoldText size={16} style={styles.name}>
              {user.name}
            </BoldText>
            {country.name ? (
              <View style={styles.country}>
                <Feather name="globe" size={14} color={PALETTE.gray[500]} />
                <DefaultText size={13} color={PALETTE.gray[600]} style={styles.name}>
                  {country.name}
                </DefaultText>
              </View>
            ) : null}
          </View>
          {who ? <DefaultText size={14}>{who}</DefaultText> : null}
          {weight ? <DefaultText size={14}>{weight}</DefaultText> : null}
        </View>
        <Feather name="edit-2" size={16} color={COLORS.blueDark} style={styles.edit} />
      </Card>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1, minWidth: 0 },
  // The country goes under a long name.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.md },
  name: { flexShrink: 1 },
  country: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  edit: { alignSelf: 'flex-end' },
});
