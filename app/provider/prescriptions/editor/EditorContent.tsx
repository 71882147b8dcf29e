/*
 * Lays out a whole prescription from what its owner has read, and keeps no state of its own, so a
 * change appears once the owner passes a new prescription. The fields on offer are split in two:
 * those stored as one text go to CustomFieldsCard, the others each get an EntriesCard with rows.
 * Boxes over the editor, the language and the signature are asked for through callbacks, while the
 * patient and a prescribed medicine open as screens of their own through navigation.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { Entered } from '../catalogue/CustomFieldModal';
import { drugOf, strengthOf } from '../names';
import type { ClinicalField, FieldValue, Prescription, PrescriptionParams } from '../records';
import type { EditorTexts } from '../texts';
import { CustomFieldsCard } from './CustomFieldsCard';
import { DropDown } from './DropDown';
import { EntriesCard } from './EntriesCard';
import { customFieldOf, splitValues } from './fields';
import { PatientCard } from './PatientCard';
import { ValueRow } from './ValueRow';

/** What lies over the editor. */
export type Opening =
  | {
      /**
       * The kind decides which box EditPrescription mounts and what the values are: words under
       * 'text', rows with an id under 'values'. A medicine needs no field.
       */
      kind: 'text';
      field: ClinicalField & { values: string[] };
      /** What was entered before it was closed by a slip. */
      entered?: Entered;
    }
  | { kind: 'values'; field: ClinicalField & { values: FieldValue[] } }
  | { kind: 'medicine' };

interface Props {
  prescription: Prescription;
  params: PrescriptionParams;
  texts: EditorTexts;
  onOpen: (opening: Opening) => void;
  /**
   * Is called with the present code too when that is chosen again, so the owner has to compare
   * before it sends anything.
   */
  onLanguage: (code: string) => void;
  onSignature: () => void;
}

/** All that stands on a prescription. */
export function EditorContent({
  prescription,
  params,
  texts,
  onOpen,
  onLanguage,
  onSignature,
}: Props) {
  const navigation = useNavigation();
  const { id: prescription_id, field: chosen, medicine, patient, language_code } = prescription;
  // customFieldOf gives the property of the prescription that holds the field's text, or nothing
  // if the field is not kept that way. Returning a list of one or none lets flatMap convert and
  // filter in one pass, and keeps the name narrowed for the lookup.
  const custom = params.fields.flatMap((field) => {
    const name = customFieldOf(field);
    return name ? [{ ...field, values: splitValues(prescription[name]) }] : [];
  });
  // The same test turned round, so each field on offer lands in exactly one of the two lists.
  // params says which fields exist, chosen only what was picked: with fields 3 and 4 on offer and
  // values stored for 4 alone, 3 gets an empty list and still shows its card, from which a first
  // value can be added. The order is that of params.
  const catalogue = params.fields
    .filter((field) => !customFieldOf(field))
    .map((field) => ({
      ...field,
      values: chosen.find(({ id }) => id === field.id)?.values ?? [],
    }));

  // In the medicine rows the inner medicine hides the list of the same name and describes one
  // product. The id beside it belongs to the prescribed entry, not to the catalogue; it is the one
  // by which changes.ts reads and removes an entry, so the two must not be swapped when
  // navigating.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.language}>
        <DropDown
          value={language_code}
          options={params.languages.map(({ name, code }) => ({ label: name, value: code }))}
          placeholder={texts['select-language']}
          onChange={onLanguage}
        />
      </View>
      <PatientCard
        patient={patient}
        texts={texts}
        onPress={() => navigation.navigate('EditPrescriptionPatient', { prescription_id })}
      />
      {custom.length > 0 && (
        <CustomFieldsCard fields={custom} onPress={(field) => onOpen({ kind: 'text', field })} />
      )}
      {catalogue.map((field) => (
        <EntriesCard
          key={field.id}
          title={field.name}
          add={texts.add}
          onAdd={() => onOpen({ kind: 'values', field })}
        >
          {field.values.map((value) => (
            <ValueRow key={value.id} id={prescription_id} value={value} />
          ))}
        </EntriesCard>
      ))}
      <EntriesCard
        title={texts.medicine}
        add={texts.add}
        onAdd={() => onOpen({ kind: 'medicine' })}
      >
        {medicine.map(({ id, medicine }) => (
          <Press
            key={id}
            isRow
            onPress={() =>
              navigation.navigate('PrescriptionMedicine', {
                prescription_medicine_id: id,
                prescription_id,
              })
            }
            style={styles.medicine}
          >
            {/* Two strengths of one medicine differ at the end only, so nothing is cut. */}
            <DefaultText size={14} style={styles.name}>
              {medicine.product_name}
              <DefaultText size={12} color={PALETTE.gray[600]}>
                {drugOf(medicine)}
              </DefaultText>
            </DefaultText>
            <BoldText size={14} style={styles.strength}>
              {strengthOf(medicine)}
            </BoldText>
          </Press>
        ))}
      </EntriesCard>
      <Card style={styles.signature}>
        <BoldText size={15} accessibilityRole="header" style={styles.name}>
          Your E-Sign
        </BoldText>
        <Press accessibilityLabel="view" onPress={onSignature} style={styles.view}>
          <Feather name="eye" size={16} color={COLORS.blueDark} />
          <BoldText size={13} color={COLORS.blueDark}>
            view
          </BoldText>
        </Press>
      </Card>
    </ScrollView>
  );
}

/**
 * The negative margin takes back part of the gap around the language, whose trigger is already as
 * high as a touch needs. A name may shrink to nothing and so wraps instead of pushing its
 * neighbour out, and a strength takes at most 45% of the row, which leaves the name room.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.md, padding: SPACE.lg },
  language: { alignItems: 'flex-end', marginVertical: -SPACE.sm },
  medicine: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
  },
  name: { flex: 1, minWidth: 0 },
  strength: { maxWidth: '45%', textAlign: 'right' },
  signature: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  view: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.screenBg,
  },
});
