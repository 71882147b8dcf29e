/*
 * Lets the user fill in a new challenge and sends it. The limits and choices are fetched first,
 * and the form is mounted once they are there. Every field writes through change into one form
 * object, which keeps numbers as typed text. On submit faultOf has to find nothing wrong; then
 * challengeOf turns the form into what is sent, and storeChallenge gives the id with which the new
 * challenge is opened.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { today } from '../../core/dates/day';
import { tellRefusal } from '../../core/http/queryClient';
import { pickDay } from '../../ui/dates/pickDay';
import { InputDateTimePicker } from '../../ui/inputs/InputDateTimePicker';
import { InputDropMenu } from '../../ui/inputs/InputDropMenu';
import { InputText } from '../../ui/inputs/InputText';
import { Loaded } from '../../ui/Loaded';
import { Page, SkeletonPage } from '../../ui/Page';
import { showSnackbar } from '../../ui/snackbar';
import { Tick } from '../../ui/Tick';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useClock } from '../../ui/useClock';
import { useLeave } from '../../ui/useGoBack';
import { useUnsaved } from '../../ui/useUnsaved';
import { challengeKeys, getChallengeCreateParams } from '../api';
import type { ChallengeCreateParams } from '../records';
import { refresh } from '../refresh';
import { DescField, Fields } from '../widgets/Fields';
import { PictureField } from '../widgets/PictureField';
import { challengeOf, emptyForm, faultOf, type NewChallengeForm, trackerOf } from './form';
import { storeChallenge } from './storeChallenge';

/** Starts a new challenge. */
export function CreateChallenge() {
  const query = useQuery({
    queryKey: challengeKeys.createParams(),
    queryFn: getChallengeCreateParams,
  });
  return (
    <Page title="Create Challenge">
      <Loaded query={query} waiting={<SkeletonPage />}>
        {(limits) => <Form limits={limits} />}
      </Loaded>
    </Page>
  );
}

/**
 * The values are those of is_private, so Public is false.
 */
const VISIBILITY = [
  { label: 'Public', value: false },
  { label: 'Private', value: true },
];

/**
 * The prompt stands first and has no value, unlike the real choices, which carry their id.
 */
const optionsOf = (prompt: string, records: { id: number; name: string }[]) => [
  { label: prompt },
  ...records.map(({ id, name }) => ({ label: name, value: id })),
];

function Form({ limits }: { limits: ChallengeCreateParams }) {
  const leave = useLeave();
  // Passed as a function, so the start is set to today once, when the form is mounted, and does
  // not move on at midnight.
  const [form, setForm] = useState(emptyForm);
  const [isTouched, setTouched] = useState(false);
  // Merges into the newest state, so two changes before the next render both survive. The form
  // counts as touched from then on, even if the user puts the old value back.
  const change = (part: Partial<NewChallengeForm>) => {
    setForm((now) => ({ ...now, ...part }));
    setTouched(true);
  };
  useUnsaved(isTouched);
  // The first day the picker offers. A start chosen earlier is not changed by it, which is why
  // faultOf compares the start with today once more.
  const earliest = useClock(today);
  // Undefined until a type is chosen. It gives the unit for the target's label and decides whether
  // manual entry is offered.
  const tracker = trackerOf(form, limits);

  const create = useChange({
    lost: 'Your challenge was not created',
    // The texts become numbers only here: "5,000" is sent as 5000 and "12.5" as 12. A start on the
    // 24th with 2 days ends at midnight of the 26th. To find a challenge already created,
    // storeChallenge compares name, target, start and end, so these must come out the same for the
    // same form.
    mutationFn: () => storeChallenge(challengeOf(form, limits)),
    onSuccess: (id) => {
      leave('Challenge', { id });
      // The list of joined challenges may have been fetched before this one existed.
      refresh(challengeKeys.joined());
      showSnackbar('Challenge created successfully');
    },
    onError: tellRefusal('Failed to create challenge'),
  });
  // Holds one fault at a time, in the order of faultOf and not of the screen: a missing mode is
  // named before a missing name, though the name stands on top.
  const check = useCheck(faultOf(form, limits));

  // Nothing is sent unless the check passes. The tick for manual entry vanishes when a manual
  // tracker is chosen, but the form keeps its value; challengeOf then sends false.
  return (
    <Fields isSending={create.isPending} onSubmit={() => check.passes() && create.mutate()}>
      <InputText
        label="Name"
        wrong={check.wrong('name')}
        value={form.name}
        onChangeText={(name) => change({ name })}
      />
      <DescField value={form.desc} onChangeText={(desc) => change({ desc })} />
      <InputDropMenu
        label="Challenge Mode"
        wrong={check.wrong('mode_id')}
        options={optionsOf('Select Challenge Mode', limits.challenge_modes)}
        value={form.mode_id}
        onChange={(mode_id) => change({ mode_id })}
      />
      <InputDropMenu
        label="Challenge type"
        wrong={check.wrong('tracker_id')}
        options={optionsOf('Select Challenge type', limits.trackers)}
        value={form.tracker_id}
        onChange={(tracker_id) => change({ tracker_id })}
      />
      <InputText
        label={`Individual Target ${tracker ? `(${tracker.unit}/day)` : ''}`}
        wrong={check.wrong('target')}
        keyboardType="number-pad"
        value={form.target}
        onChangeText={(target) => change({ target })}
      />
      <InputDateTimePicker
        label="Start"
        wrong={check.wrong('start')}
        pickerProps={pickDay({ day: form.start, earliest, onPick: (start) => change({ start }) })}
      />
      <InputDropMenu
        label="Days"
        wrong={check.wrong('challenge_days')}
        options={[
          { label: 'Select number of days' },
          ...Array.from({ length: limits.max_challenge_days }, (_, i) => ({
            label: `${i + 1} day`,
            value: i + 1,
          })),
        ]}
        value={form.challenge_days}
        onChange={(challenge_days) => change({ challenge_days })}
      />
      <InputText
        label={`Max. Participants (limit = ${limits.max_challenge_members})`}
        wrong={check.wrong('max_member_count')}
        keyboardType="number-pad"
        value={form.max_member_count}
        onChangeText={(max_member_count) => change({ max_member_count })}
      />
      <InputDropMenu
        label="Visibility"
        options={VISIBILITY}
        value={form.is_private}
        onChange={(is_private) => change({ is_private: is_private === true })}
      />
      {tracker && !tracker.is_manual && (
        <Tick
          label="Allow manual entry :"
          isTicked={form.allow_manual_entry}
          onPress={() => change({ allow_manual_entry: !form.allow_manual_entry })}
        />
      )}
      <PictureField picture={form.img} onPick={(img) => change({ img })} />
    </Fields>
  );
}
