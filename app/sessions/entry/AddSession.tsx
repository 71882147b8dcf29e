/*
 * A form that takes type, duration and moment of a session and sends them with `record`.
 * `problemOf` is worked out anew on each render, and the button sends only if `check.passes()`
 * agrees. After a success the user gets a message and is led to the list of sessions; after a
 * failure the form stays. The cached lists are invalidated in both cases.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { Card } from '../../ui/Card';
import { Form } from '../../ui/Form';
import { InputDropMenu } from '../../ui/inputs/InputDropMenu';
import { InputText } from '../../ui/inputs/InputText';
import { BackDropLoader } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { showSnackbar } from '../../ui/snackbar';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { type Problem, useCheck } from '../../ui/useCheck';
import { useInFront } from '../../ui/useGoBack';
import { useStill } from '../../ui/useStill';
import type { SessionType } from '../records';
import { sessionKeys } from '../sessionApi';
import { MomentFields } from './MomentFields';
import { readMinutes } from './moment';
import { record } from './record';

/**
 * The first option has no `value`. The form begins with '' as its type, which `problemOf` refuses,
 * so a type has to be chosen before anything is sent.
 */
const TYPES: { label: string; value?: SessionType }[] = [
  { label: 'Select type' },
  { label: 'Chat', value: 'chat' },
  { label: 'Video', value: 'video' },
];

/** In minutes. */
const SHORTEST = 30;

/**
 * Reports one problem at a time, the type before the duration. The duration is still text here:
 * '29' is refused and '30' passes, while the initial '0' and an emptied field, which `Number`
 * reads as 0, are both too low.
 */
function problemOf(type: string, duration: string): Problem<'type' | 'duration'> | undefined {
  if (!type) return { field: 'type', text: 'Please select a session type' };
  if (Number(duration) < SHORTEST) return { field: 'duration', text: 'Duration value too low' };
  return undefined;
}

/** Where an expert records a session that was held outside the app. */
export function AddSession() {
  const { user_id, service_id } = useParams<'AddSession'>();
  // Taken once, when the screen opens, and cut to the full minute: 10:42:37 becomes 10:42:00.
  // `setSeconds` returns a number, hence the outer `Date`. As state it stays the same object
  // through all renders, so `MomentFields` compares with a fixed moment while `moment` changes.
  const [now] = useState(() => new Date(new Date().setSeconds(0, 0)));
  const [type, setType] = useState<SessionType | ''>('');
  const [duration, setDuration] = useState('0');
  const [moment, setMoment] = useState(now);
  const check = useCheck(problemOf(type, duration));
  const showSessions = useShowSessions();
  const add = useChange({
    lost: 'The session was not added',
    // The cast relies on the check before `mutate`, since '' is no `SessionType`. The duration
    // goes out as text, the moment as milliseconds since 1970.
    mutationFn: () => {
      const datetime = moment.getTime();
      return record({ user_id, service_id, type: type as SessionType, duration, datetime });
    },
    onSuccess: () => {
      showSnackbar('Session added successfully');
      showSessions();
    },
    // Its user may look at the list by now. After a failure, too: it may stand there all the same.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: sessionKeys.allRows() }),
  });

  const still = useStill(add.isPending);
  return (
    <Page title="Add Session">
      <Form
        submit={{
          label: 'Add',
          disabled: add.isPending,
          // The order matters: `mutate` must not run before the check has passed, because
          // `mutationFn` does not look at the fields again.
          onPress: () => check.passes() && add.mutate(),
        }}
        style={still}
      >
        <Card style={{ gap: SPACE.xl }}>
          <InputDropMenu
            label="Type"
            wrong={check.wrong('type')}
            options={TYPES}
            value={type}
            onChange={setType}
          />
          <InputText
            label="Duration (In minutes)"
            accessibilityLabel="Duration in minutes"
            wrong={check.wrong('duration')}
            keyboardType="phone-pad"
            placeholder="enter duration"
            value={duration}
            onChangeText={(text) => setDuration(readMinutes(text))}
            selectTextOnFocus
          />
          <MomentFields moment={moment} now={now} onChange={setMoment} />
        </Card>
      </Form>
      {add.isPending && <BackDropLoader isPatient />}
    </Page>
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
  // The navigation state is read when this function is called, after the session was added, and
  // not when the form is drawn. So it goes by the screens that are open at that time.
  return () =>
    inFront(() => {
      // Client and service go along, so that the list opens for the same two that the session was
      // recorded for.
      const params = { tab: 'Pending', user_id, service_id } as const;
      const isBeneath = navigation.getState()?.routes.some(({ name }) => name === 'Sessions');
      // With `pop` the open list is returned to and the form above it is dropped: Home, Sessions,
      // AddSession becomes Home, Sessions. Without a list beneath, `replace` puts one in the
      // form's place, so Home, AddSession ends as Home, Sessions as well.
      if (isBeneath) navigation.navigate('Sessions', params, { pop: true });
      else navigation.dispatch(StackActions.replace('Sessions', params));
    });
}
