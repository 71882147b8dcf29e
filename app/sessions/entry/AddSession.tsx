import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { CompactHeader } from '../../ui/CompactHeader';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { ScrollableScreen } from '../../ui/Screen';
import { Select } from '../../ui/selects/Select';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, H4, Small } from '../../ui/text';
import { CHOICE_FIELD, COLORS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useInFront } from '../../ui/useGoBack';
import type { SessionType } from '../records';
import { MomentFields } from './MomentFields';
import { readMinutes } from './moment';
import { record } from './record';

const TYPES: { label: string; value: SessionType | undefined }[] = [
  { label: 'Select type', value: undefined },
  { label: 'Chat', value: 'chat' },
  { label: 'Video', value: 'video' },
];

/** Where an expert records a session that was held outside the app. */
export function AddSession() {
  const { user_id, service_id } = useParams<'AddSession'>();
  const [now] = useState(() => new Date(new Date().setSeconds(0, 0)));
  const [type, setType] = useState<SessionType>();
  const [duration, setDuration] = useState('0');
  const [moment, setMoment] = useState(now);
  const showSessions = useShowSessions();
  const add = useChange({
    final: 'Adding the session…',
    mutationFn: () => record({ user_id, service_id, type, duration, datetime: moment.getTime() }),
    onSuccess: () => {
      showSnackbar('Session added successfully');
      showSessions();
    },
  });

  return (
    <ScrollableScreen
      style={styles.screen}
      header={
        <CompactHeader>
          <BoldText size={16} color="white" accessibilityRole="header">
            Add Session
          </BoldText>
        </CompactHeader>
      }
    >
      <View style={styles.form}>
        <View style={styles.field}>
          <H4 poppins>Type</H4>
          <Select
            label="Type"
            options={TYPES}
            value={type}
            onChange={(chosen) => setType(chosen || undefined)}
          />
        </View>
        <View style={styles.field}>
          <H4 poppins>
            Duration <Small poppins>(In minutes)</Small>
          </H4>
          <InputText
            accessibilityLabel="Duration in minutes"
            keyboardType="phone-pad"
            placeholder="enter duration"
            value={duration}
            onChangeText={(text) => setDuration(readMinutes(text))}
            selectTextOnFocus
            style={styles.duration}
          />
        </View>
        <MomentFields moment={moment} now={now} onChange={setMoment} />
        <FormButton label="Add" onPress={() => add.mutate()} style={styles.add} />
      </View>
    </ScrollableScreen>
  );
}

/**
 * Leads to the list that has the new session: to the open one, if there is one. Going back from there
 * must not lead to the filled form, or it would be sent again.
 */
function useShowSessions() {
  const { user_id, service_id } = useParams<'AddSession'>();
  const navigation = useNavigation();
  const inFront = useInFront();
  return () =>
    inFront(() => {
      const params = { tab: 'Pending', user_id, service_id } as const;
      const isBeneath = navigation.getState()?.routes.some(({ name }) => name === 'Sessions');
      if (isBeneath) navigation.navigate('Sessions', params, { pop: true });
      else navigation.dispatch(StackActions.replace('Sessions', params));
    });
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.lightBg },
  form: { gap: SPACE.xl, padding: SPACE.lg },
  field: { gap: SPACE.xs },
  duration: { ...CHOICE_FIELD, fontSize: 15 },
  add: { marginTop: SPACE.sm },
});
