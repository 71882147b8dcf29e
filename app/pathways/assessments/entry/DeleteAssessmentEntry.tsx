import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../../core/config/constants/colors';
import { useParams } from '../../../core/navigation/useParams';
import { ButtonPair } from '../../../ui/ButtonPair';
import { Spinner } from '../../../ui/loaders';
import { PopupScreen } from '../../../ui/PopupScreen';
import { DefaultText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useGoBack, useLeave } from '../../../ui/useGoBack';
import { deleteEntry } from '../api';
import { forgetEntry } from '../entryCache';

/** Asks before an entry is gone for good. */
export function DeleteAssessmentEntry() {
  const { entry_id } = useParams<'DeleteAssessmentEntry'>();
  const goBack = useGoBack();
  const leave = useLeave();
  const deletion = useChange({
    mutationFn: () => deleteEntry(entry_id),
    onSuccess: () => {
      forgetEntry(entry_id);
      leave();
    },
  });
  return (
    <PopupScreen snapPoints={['20%']} landscapeSnapPoints={['20%']}>
      {deletion.isPending || deletion.isSuccess ? (
        <View style={styles.waiting}>
          <Spinner size={40} />
          <DefaultText size={15}>Please Wait</DefaultText>
        </View>
      ) : (
        <View style={styles.content}>
          <View style={styles.question}>
            <Ionicons name="alert-circle-outline" size={32} color={PALETTE.red[600]} />
            <DefaultText size={15} style={styles.text}>
              Are you sure you want to permanently delete this Entry?
            </DefaultText>
          </View>
          <ButtonPair
            no={{ label: 'Cancel', onPress: goBack }}
            yes={{ label: 'Delete', color: PALETTE.red[600], onPress: () => deletion.mutate() }}
          />
        </View>
      )}
    </PopupScreen>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.md },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.lg,
    paddingHorizontal: SPACE.xl,
    paddingBottom: SPACE.xl,
  },
  question: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  text: { flexShrink: 1 },
});
