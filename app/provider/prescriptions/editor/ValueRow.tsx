/*
 * Shows one chosen value with its notes and a button that takes it off the prescription. The row
 * keeps no copy of the list: after the removal it has the prescription refreshed, and it goes away
 * when the parent renders without it. Until the change has settled, a spinner stands in place of
 * the cross.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../core/store';
import { Spinner } from '../../../ui/loaders';
import { ToolButton } from '../../../ui/ToolButton';
import { DefaultText, ItalicText } from '../../../ui/text';
import { PALETTE, SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { removeValue } from '../changes';
import { changesOf, refreshPrescription } from '../queries';
import type { FieldValue } from '../records';

/** A value of the catalogue on the prescription. */
export function ValueRow({ id, value }: { id: Id; value: FieldValue }) {
  // The key is made from the prescription's id and not the value's, so changes made from different
  // rows of one prescription are filed together.
  const remove = useChange({
    mutationKey: changesOf(id),
    mutationFn: () => removeValue(id, value.id),
    // The result of the refresh is returned and not dropped, so a promise can be waited for before
    // the change counts as finished.
    onSuccess: () => refreshPrescription(id),
  });
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <DefaultText size={14} color={PALETTE.gray[600]}>
          {value.name}
        </DefaultText>
        {value.notes ? (
          <ItalicText size={13} color={PALETTE.gray[500]} numberOfLines={2}>
            {value.notes}
          </ItalicText>
        ) : null}
      </View>
      <ToolButton
        label={`Remove ${value.name}`}
        isBusy={remove.isPending}
        onPress={() => remove.mutate()}
      >
        {remove.isPending ? (
          <Spinner size={25} />
        ) : (
          <Feather name="x" size={18} color={PALETTE.gray[500]} />
        )}
      </ToolButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  texts: { flex: 1, paddingVertical: SPACE.xs },
});
