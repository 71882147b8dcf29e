/*
 * Draws the form for a client's personal details and emergency contact. It keeps no values of its
 * own: fields read from `clientInfo` and report edits through `onChange` as a record with one key,
 * so the parent has to merge the change and pass the result back. Two queries feed the choices of
 * country, language and timezone, and a skeleton stands in until both have answered or failed
 * once. After that a missing list holds up just its own fields, which offer a retry in place.
 * Checking and saving lie with the parent, reached through `wrong` and `onSubmit`.
 */
import { useQuery } from '@tanstack/react-query';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { midnightUtc, storedDay, today } from '../../../core/dates/day';
import { latinDigits } from '../../../core/numbers';
import { Card } from '../../../ui/Card';
import { pickDay } from '../../../ui/dates/pickDay';
import { FormButton } from '../../../ui/FormButton';
import { FieldLabel } from '../../../ui/inputs/FieldLabel';
import { InputDateTimePicker } from '../../../ui/inputs/InputDateTimePicker';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { InputText } from '../../../ui/inputs/InputText';
import { NotLoaded, RetryLine } from '../../../ui/Loaded';
import { Spinner } from '../../../ui/loaders';
import { SkeletonPage } from '../../../ui/Page';
import { RevealingPage } from '../../../ui/RevealingPage';
import { SearchableSelect } from '../../../ui/selects/SearchableSelect';
import { BoldText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { getTimezones } from '../api';
import type { EhrClient } from '../ehrRecords';
import { LINES } from '../templates/fields';
import { listsQuery } from './queries';

interface Props {
  /**
   * Partial, since a record may lack fields; a missing one is shown as empty text.
   */
  clientInfo: Partial<EhrClient>;
  /**
   * Gets just the changed key, such as `{ remarks: 'late' }`, so the receiver must merge it into
   * the record it holds and not replace that record.
   */
  onChange: (change: Partial<EhrClient>) => void;
  /** As `useCheck` gives it. */
  wrong: (field: keyof EhrClient) => number | undefined;
  /**
   * Nothing is checked here before the call; the button hands over whatever has been typed.
   */
  onSubmit: () => void;
  /** An update is under way. */
  isLoading: boolean;
}

/**
 * The value goes into the record, not the label: picking "Non-binary" reports `NonBinary`, without
 * the hyphen.
 */
const GENDERS = [
  { label: 'Male', value: 'Male' },
  { label: 'Female', value: 'Female' },
  { label: 'Non-binary', value: 'NonBinary' },
];

/** Kinds of text that want a keyboard of their own. */
const EMAIL = { keyboardType: 'email-address', autoCapitalize: 'none' } as const;
/**
 * `text` compares its `more` argument with this very object to decide whether digits are
 * converted. A phone field must be given this constant; an equal object written inline would bring
 * the keyboard but not the conversion.
 */
const PHONE = { keyboardType: 'phone-pad' } as const;

/** Who the client is, and whom to reach in an emergency. */
export function ClientInfoTab({ clientInfo, onChange, wrong, onSubmit, isLoading }: Props) {
  const lists = useQuery(listsQuery);
  // With an endless `staleTime` the zones do not age, so coming back to the tab while they are
  // cached causes no new request.
  const zones = useQuery({
    queryKey: ['timezones'],
    queryFn: getTimezones,
    staleTime: Number.POSITIVE_INFINITY,
  });
  // Only the first time: the form must not go while a list that failed is asked for again.
  const isWaiting = [lists, zones].some((query) => query.isPending && query.errorUpdateCount === 0);
  // Both `useQuery` calls have to stay above this return, as hooks must run in the same order on
  // each render. A query that failed without data turns pending again when it is retried, but its
  // `errorUpdateCount` is then 1 already, so the form stays mounted.
  if (isWaiting) return <SkeletonPage />;

  type Name = keyof EhrClient;
  // Null and undefined become empty text and anything else goes through `String`, so the inputs
  // get text whatever the record holds. The same name looks up the value and its mark from
  // `wrong`.
  const field = (name: Name) => ({
    value: String(clientInfo[name] ?? ''),
    wrong: wrong(name),
  });
  // `more` is spread first, so the value, the mark, the label and the handler set here win over
  // anything it holds. Phone input passes through `latinDigits` because the phone check in
  // `clientChecks.ts` counts 0 to 9 and drops other characters.
  const text = (name: Name, label: string, more?: ComponentProps<typeof InputText>) => (
    <InputText
      {...more}
      {...field(name)}
      label={label}
      viewStyle={styles.half}
      onChangeText={(value) => onChange({ [name]: more === PHONE ? latinDigits(value) : value })}
    />
  );
  // Spread last wherever it is used, so its value, style and handler have the final say over the
  // props written before it.
  const choice = (name: Name) => ({
    ...field(name),
    style: styles.half,
    // A country is stored as its `short_code` and a language as its `code`, while a timezone is
    // stored under the same text that is shown.
    onChange: (value: string) => onChange({ [name]: value }),
  });
  /** A list that has not come can be asked for in the place of its field. */
  const listed = (query: typeof lists | typeof zones, label: string, select: ReactNode) =>
    query.data ? (
      select
    ) : (
      <View style={styles.half}>
        <FieldLabel>{label}</FieldLabel>
        <NotLoaded
          query={query}
          waiting={<Spinner />}
          failed={(error, retry) => <RetryLine error={error} retry={retry} />}
        />
      </View>
    );

  // The selects given to `listed` are built before it decides whether to show them, so their
  // options must bear a list that has not come. That is why they are read with `?.` or fall back
  // to an empty array.
  return (
    <RevealingPage bottomOffset={72} contentContainerStyle={styles.content}>
      <Card style={styles.card}>
        <View style={styles.row}>
          {text('first_name', 'First Name *')}
          {text('last_name', 'Last Name *')}
        </View>
        <View style={styles.row}>
          {text('nick_name', 'Nick Name')}
          <InputDateTimePicker
            label="Date of Birth *"
            wrong={wrong('dob')}
            style={styles.half}
            pickerProps={pickDay({
              day: storedDay(clientInfo.dob),
              latest: today(),
              // The picker deals in calendar days and the record in a timestamp. `storedDay` and
              // `midnightUtc` are the two directions of that step and must agree on UTC, or a
              // birth date would move by a day in zones away from Greenwich.
              onPick: (day) => onChange({ dob: midnightUtc(day) }),
            })}
          />
        </View>
        {/* Half a line would cut an address in two. */}
        <View style={styles.row}>{text('email', 'Email *', EMAIL)}</View>
        <View style={styles.row}>{text('phone', 'Phone *', PHONE)}</View>
        <View style={styles.row}>
          <InputDropMenu label="Gender *" options={GENDERS} {...choice('gender')} />
          {listed(
            lists,
            'Country *',
            <SearchableSelect
              label="Country *"
              placeholder="Select Country"
              options={lists.data?.countries.map(({ name, short_code }) => ({
                label: name,
                value: short_code,
              }))}
              {...choice('country_code')}
            />,
          )}
        </View>
        <View style={styles.row}>
          {listed(
            lists,
            'Language *',
            <InputDropMenu
              label="Language *"
              placeholder="Select Language"
              options={(lists.data?.languages ?? []).map(({ name, code }) => ({
                label: name,
                value: code,
              }))}
              {...choice('preferred_language')}
            />,
          )}
          {listed(
            zones,
            'Timezone *',
            <SearchableSelect
              label="Timezone *"
              placeholder="Select Timezone"
              options={zones.data?.map((zone) => ({ label: zone, value: zone }))}
              {...choice('timezone')}
            />,
          )}
        </View>
        <InputText
          {...LINES}
          label="Remarks"
          placeholder="Add any additional notes..."
          {...field('remarks')}
          onChangeText={(remarks) => onChange({ remarks })}
        />
        <BoldText size={16} accessibilityRole="header">
          Emergency Contact
        </BoldText>
        <View style={styles.row}>
          {text('relationship', 'Relationship')}
          {text('relative_name', 'Relative Name')}
        </View>
        <View style={styles.row}>{text('relative_email', 'Relative Email', EMAIL)}</View>
        <View style={styles.row}>{text('relative_phone', 'Relative Phone', PHONE)}</View>
        <FormButton label="Update Client" isBusy={isLoading} onPress={onSubmit} />
      </Card>
    </RevealingPage>
  );
}

/**
 * `minWidth: 0` matters on the web, where a flex item otherwise refuses to get narrower than its
 * content, and a long value would push its neighbour out of the row. `flex-end` lines the pair up
 * at the lower edge when their heights differ.
 */
const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
  card: { gap: SPACE.xl },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.lg },
  half: { flex: 1, minWidth: 0 },
});
