/*
 * Enters a medicine by hand and moves on to the screen that prescribes it. The name may come along
 * from the route and fills the first field; the other three fields are optional. Submitting checks
 * the name, enterMedicine creates the entry, and the id it returns goes with the prescription's id
 * to the next screen. If creating fails, nobody is moved on and the form keeps what was typed.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { Form } from '../../../ui/Form';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { InputText } from '../../../ui/inputs/InputText';
import { Page } from '../../../ui/Page';
import { showSnackbar } from '../../../ui/snackbar';
import { SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { useUnsaved } from '../../../ui/useUnsaved';
import { enterMedicine } from '../changes';

/**
 * The value is the label in small letters, so "Tablet" is shown and "tablet" is kept in the form.
 * Renaming a label therefore changes what is sent as well.
 */
const DOSAGE_TYPES = ['Tablet', 'Injection', 'Syrup', 'Inhaler'].map((label) => ({
  label,
  value: label.toLowerCase(),
}));

/** Adds a medicine that the catalogue lacks, and goes on to prescribe it. */
export function CreateMedicine() {
  const { name = '', prescription_id } = useParams<'CreateMedicine'>();
  const leave = useLeave();
  const [form, setForm] = useState({ name, salt: '', manufacturedBy: '', dosageType: '' });
  // The name is compared with the one that came along, so a prefilled "Paracetamol" alone is
  // nothing to lose. Typing a change and undoing it makes the form count as untouched again,
  // unlike a check for the same object.
  useUnsaved([form.salt, form.manufacturedBy, form.dosageType].some(Boolean) || form.name !== name);

  const create = useChange({
    lost: 'The medicine was not created',
    mutationFn: () => enterMedicine({ prescription: prescription_id, form }),
    // Runs only after success, because the next screen cannot be opened without the new medicine's
    // id.
    onSuccess: ({ id }) => {
      showSnackbar('Medicine created successfully');
      leave('AddPrescriptionMedicine', { medicine_id: id, prescription_id });
    },
  });
  // The names of the parts are those of the state above, so a misspelt field is caught by the
  // type.
  const change = (part: Partial<typeof form>) => setForm((now) => ({ ...now, ...part }));
  const submit = () => {
    // The name is the one required field, and spaces alone do not count as one. Trimming serves
    // this test only: the form is passed on as it was typed.
    if (form.name.trim()) create.mutate();
    else showSnackbar('Please add medicine name');
  };

  return (
    <Page title="Create Medicine">
      <Form submit={{ label: 'Create', isBusy: create.isPending, onPress: submit }}>
        <Card style={styles.card}>
          <InputText
            label="Medicine Name"
            placeholder="e.g., Paracetamol"
            value={form.name}
            onChangeText={(name) => change({ name })}
          />
          <InputText
            label="Salt Name (Optional)"
            placeholder="e.g., Acetaminophen"
            value={form.salt}
            onChangeText={(salt) => change({ salt })}
          />
          <InputText
            label="Manufactured By (Optional)"
            placeholder="e.g., Pfizer"
            value={form.manufacturedBy}
            onChangeText={(manufacturedBy) => change({ manufacturedBy })}
          />
          <InputDropMenu
            label="Dosage Type (Optional)"
            placeholder="Select an option"
            options={DOSAGE_TYPES}
            value={form.dosageType}
            onChange={(dosageType) => change({ dosageType })}
          />
        </Card>
      </Form>
    </Page>
  );
}

/**
 * Sets the fields apart from each other; the space around them is left to the form and the card.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.xl },
});
