/*
 * Collects the reason for leaving an expert and hands it to `useSwitch`, which sends it and moves
 * on to the list of others. The service's word for its experts is fetched first, because the
 * question and two of the ready reasons contain it. The client's own words live in a kept draft
 * rather than in this component, and are discarded only after the server has accepted the
 * feedback.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { Card } from '../../ui/Card';
import { Form } from '../../ui/Form';
import { InputText } from '../../ui/inputs/InputText';
import { LoadingFullScreen } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useCheck } from '../../ui/useCheck';
import { expertKeys, fetchServiceDisplayName } from '../api';
import { OTHER, reasonsFor } from './reasons';
import { useOwnReason, useSwitch } from './useSwitch';

/** Asks a client why they leave an expert, on the way to another one. */
export function SwitchFeedback() {
  const { service_id } = useParams<'SwitchFeedback'>();
  const { data, isLoading } = useQuery({
    queryKey: expertKeys.role(service_id),
    queryFn: () => fetchServiceDisplayName(service_id),
    // It is only a word. Nobody waits for it on a bad connection.
    retry: false,
  });
  // `||` also replaces an empty name, not just a missing one. When the query fails the form
  // therefore still opens, with "Expert" in its texts.
  const role = data?.serviceDisplayName || 'Expert';
  const reasons = reasonsFor(role);
  /** From 1, and 0 for none. */
  const [chosen, setChosen] = useState(0);
  const { ownReason, write, discard } = useOwnReason();
  // `discard` runs on success only, so a failed attempt keeps what was typed.
  const { mutate, isPending } = useSwitch({ role, onSent: discard });

  // `chosen` counts from 1 and the array from 0: 2 picks `reasons[1]`, the "Ineffective…" text. 5
  // is OTHER and takes the typed words instead of the label, and 0 reads `reasons[-1]`, which is
  // undefined. OTHER must therefore stay the position of the last entry in `reasonsFor`.
  const reason = chosen === OTHER ? ownReason : reasons[chosen - 1];
  // A ready reason is never empty, so a choice without a reason can only mean OTHER with nothing
  // typed. That case is reported on the 'own' field, which the input below reads.
  const check = useCheck(
    reason
      ? undefined
      : chosen
        ? { field: 'own', text: "Please enter a reason if you selected 'Other'." }
        : { field: 'reason', text: 'Please select a reason for switching.' },
  );
  const switchProvider = () => {
    // The check comes first so that it runs on every press, and `reason` then narrows the type to
    // a string for `mutate`.
    if (check.passes() && reason) mutate(reason);
  };

  return (
    <Page title="Switch Feedback" size={22}>
      {isLoading ? (
        <LoadingFullScreen />
      ) : (
        <Form submit={{ label: 'Submit', isBusy: isPending, onPress: switchProvider }}>
          <Card style={styles.card}>
            <BoldText size={16} accessibilityRole="header" style={styles.question}>
              {`Why do you want to switch this ${role}?`}
            </BoldText>
            <View accessibilityRole="radiogroup">
              {reasons.map((reason, index) => (
                <Reason
                  key={reason}
                  label={reason}
                  isChosen={index + 1 === chosen}
                  onPress={() => setChosen(index + 1)}
                />
              ))}
            </View>
            {chosen === OTHER && (
              <InputText
                autoFocus
                accessibilityLabel="Specify your reason"
                placeholder="Specify your reason"
                wrong={check.wrong('own')}
                value={ownReason}
                onChangeText={write}
              />
            )}
          </Card>
        </Form>
      )}
    </Page>
  );
}

interface ReasonProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * Holds no state: the parent compares positions and passes `isChosen`, so two can't be on at once.
 * `aria-checked` tells screen readers what the icon and colours show.
 */
const Reason = ({ label, isChosen, onPress }: ReasonProps) => (
  <Press accessibilityRole="radio" aria-checked={isChosen} onPress={onPress} style={styles.reason}>
    <Ionicons
      name={isChosen ? 'radio-button-on' : 'radio-button-off'}
      size={20}
      color={isChosen ? COLORS.blueLight : PALETTE.gray[500]}
    />
    <DefaultText size={14} color={isChosen ? 'black' : PALETTE.gray[500]} style={styles.text}>
      {label}
    </DefaultText>
  </Press>
);

const styles = StyleSheet.create({
  card: { gap: SPACE.sm },
  question: { marginBottom: SPACE.xs },
  text: { flexShrink: 1 },
  reason: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
});
