/*
 * Shows fields whose values are plain words, each as one block to press: its name, then a chip for
 * each value, or a grey plus with the name when there is none. A press anywhere in the block hands
 * the field with its values to onPress, and nothing is edited here.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { Press } from '../../../ui/Press';
import { DefaultText, Small } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { ClinicalField } from '../records';

interface Props {
  /**
   * A text is also the React key of its chip, so within a field the values are told apart by their
   * words alone.
   */
  fields: (ClinicalField & { values: string[] })[];
  onPress: (field: ClinicalField & { values: string[] }) => void;
}

/** What the client complains of and has had, in words. */
export const CustomFieldsCard = ({ fields, onPress }: Props) => (
  <Card style={styles.card}>
    {fields.map((field) => (
      <Press key={field.id} onPress={() => onPress(field)}>
        <Small poppins>{field.name}</Small>
        <View style={styles.box}>
          {field.values.length === 0 ? (
            <DefaultText size={14} color={PALETTE.gray[500]}>{`+ ${field.name}`}</DefaultText>
          ) : (
            field.values.map((value) => (
              <DefaultText key={value} size={13} color={COLORS.blueDark} style={styles.chip}>
                {value}
              </DefaultText>
            ))
          )}
        </View>
      </Press>
    ))}
  </Card>
);

/**
 * The box keeps its touch height without chips, and a chip is never wider than the box, so a long
 * value wraps inside it.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  box: {
    minHeight: TOUCH,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingVertical: SPACE.sm,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[300],
  },
  chip: {
    maxWidth: '100%',
    paddingHorizontal: SPACE.md,
    paddingVertical: 3,
    borderRadius: RADIUS.lg,
    backgroundColor: PALETTE.blue[50],
  },
});
