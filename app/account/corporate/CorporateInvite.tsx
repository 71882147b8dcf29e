/*
 * Takes an invite code in two steps on one screen, each with its own mutation. `lookup` fetches
 * the plan for the typed code, and its result alone decides whether the form or the plan is drawn.
 * `join` then applies the code that was looked up and leaves the screen on success. Both send
 * their errors to `explain`, which opens a sheet for the known ones and a snackbar for the rest.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { Page } from '../../ui/Page';
import { RevealingPage } from '../../ui/RevealingPage';
import { showFailure } from '../../ui/snackbar';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { namesOf, PlanFacts, shownCode } from '../PlanFacts';
import { applyInviteCode, inviteCodeOf } from '../plans/joinPlan';
import { type CorpPlan, getCorpPlan } from './api';
import { InviteErrorSheet } from './InviteErrorSheet';
import { type InviteError, inviteErrorOf } from './inviteErrors';

/** Joins an employer's plan: first the code, then a look at the plan that it stands for. */
export function CorporateInvite() {
  const leave = useLeave();
  const [typed, setTyped] = useState('');
  // Set means that the sheet has something to explain; closing it sets this back to undefined and
  // leaves the typed code as it was.
  const [refusal, setRefusal] = useState<InviteError>();
  const explain = (error: unknown) => {
    const known = inviteErrorOf(error);
    if (known) setRefusal(known);
    else showFailure(messageOf(error, 'Failed to apply invite code'));
  };

  const lookup = useChange({ mutationFn: getCorpPlan, onError: explain });
  // `variables` is what the last lookup was started with, so `join` uses the very code whose plan
  // is on view and not the raw text of the field. The empty default only fills the time before the
  // first lookup, when no button for joining is drawn.
  const { data: plan, variables: code = '' } = lookup;
  const join = useChange({
    lost: 'Your invite code was not applied',
    // Errors reach the user in two ways: those handed to this callback show in the snackbar, while
    // a rejection goes to `explain` and may open the sheet.
    mutationFn: () => applyInviteCode(code, (error) => showFailure(messageOf(error))),
    // Wrapped so that the mutation's result is not passed on: `leave` can take the name of a
    // screen as its argument.
    onSuccess: () => leave(),
    onError: explain,
  });
  // Shared by the keyboard's go key and the button. The text is turned into a code before the
  // lookup, and that form is what `code` holds later.
  const submit = () => lookup.mutate(inviteCodeOf(typed));

  return (
    <>
      <Page title="Corporate Invite" size={24} handleGoBack={leave}>
        <RevealingPage contentContainerStyle={styles.content}>
          {plan ? (
            <>
              <PlanFacts facts={factsOf(plan)} />
              <FormButton label="Subscribe" isBusy={join.isPending} onPress={() => join.mutate()} />
            </>
          ) : (
            <Card style={styles.card}>
              <DefaultText size={18} style={styles.question}>
                Enter your organisations invite code
              </DefaultText>
              <InputText
                accessibilityLabel="Invite code"
                placeholder="Enter code"
                autoCapitalize="none"
                autoComplete="off"
                autoCorrect={false}
                returnKeyType="go"
                value={typed}
                onChangeText={setTyped}
                onSubmitEditing={submit}
                style={styles.field}
              />
              <FormButton label="Submit" isBusy={lookup.isPending} onPress={submit} />
            </Card>
          )}
        </RevealingPage>
      </Page>
      <InviteErrorSheet error={refusal} onClose={() => setRefusal(undefined)} />
    </>
  );
}

/**
 * A plan without a coupon gets no code line, not an empty one. The cast keeps the pair a tuple,
 * where TypeScript would widen it to string[]. Capitals are for show only: "ab12" reads "AB12"
 * here, while `join` sends `code`.
 */
const factsOf = ({ coupon, corpName, planName, services }: CorpPlan): [string, string][] => [
  ...(coupon ? [['Code:', shownCode(coupon)] as [string, string]] : []),
  ['Company:', corpName],
  ['Plan:', planName],
  ['Services Includes:', namesOf(services)],
];

const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
  card: { gap: SPACE.xl },
  question: { textAlign: 'center' },
  field: { textAlign: 'center' },
});
