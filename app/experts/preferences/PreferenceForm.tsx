/*
 * Leads through the preference form step by step: first one step for each question of the service,
 * then the times, then the way of matching, and at last the sending. Answers, slots and zone come
 * from `usePreferenceForm`, while the wizard itself holds just the step and the matching method.
 * Going forward is checked at each step, going back is not. The last button hands the loaded form,
 * the zone and the method to `useSubmission`.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { messageOf } from '../../core/http/errors';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { useParams } from '../../core/navigation/useParams';
import { ButtonPair } from '../../ui/ButtonPair';
import { Card } from '../../ui/Card';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { LoadingFullScreen } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { showSnackbar } from '../../ui/snackbar';
import { DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { noteScreen } from '../../ui/useOwnTap';
import { isAnswered } from './answers';
import { FormField } from './FormField';
import { MatchMethodStep } from './MatchMethodStep';
import type { MatchMethod } from './submitPreferences';
import { TimeSlotStep } from './TimeSlotStep';
import { type FormTexts, preferenceFormTexts } from './texts';
import { usePreferenceForm } from './usePreferenceForm';
import { useSubmission } from './useSubmission';

/** Asks a client what kind of expert is wanted, at which times, and who is to look for one. */
export function PreferenceForm() {
  const { service_id } = useParams<'PreferenceForm'>();
  // A link can lead from one service to another, whose questions begin anew.
  return <Wizard key={service_id} service_id={service_id} />;
}

function Wizard({ service_id }: { service_id: number }) {
  // All hooks stand above the early returns, since React needs the same hooks in the same order on
  // every render.
  const { translation: t, loading } = useScreenTranslation(preferenceFormTexts);
  const preferences = usePreferenceForm(service_id);
  const { form, chosen } = preferences;
  // Counts from 1, as it is shown to the user, so the list of fields is read at `step - 1`.
  const [step, setStep] = useState(1);
  // Starts with a value, so the last step can be sent without a check of its own.
  const [method, setMethod] = useState<MatchMethod>('auto-match');
  const { submit, isRunning } = useSubmission(service_id);
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // Doesn't check the range itself. The buttons keep it: "Back" is disabled on step 1, and on the
  // last step "Next" gives way to sending. Without the jump to the top, a short step could open at
  // the place where a long one was left.
  const goTo = (next: number) => {
    setStep(next);
    noteScreen();
    scroller.current?.scrollTo({ y: 0, animated: false });
  };

  // While a submission runs, the loader replaces the form but the wizard stays mounted, so step
  // and method are still there if the form comes back. The title waits for the translated texts.
  if (loading || preferences.isLoading || isRunning) {
    return (
      <Page title={loading ? null : t.preferences}>
        <LoadingFullScreen />
      </Page>
    );
  }
  // Everything below relies on both being present; this return also narrows their types.
  if (!form.data || !chosen) {
    return (
      <Page title={t.preferences}>
        <ErrorFallback
          message={`Error loading preference form: ${messageOf(form.error)}`}
          action={{ action: () => void form.refetch() }}
        />
      </Page>
    );
  }

  const { fields, service, serviceRole } = form.data;
  // The two extra steps are the times and the matching method. With 3 questions the count is 5:
  // steps 1 to 3 ask them, step 4 is for the times and step 5 for the method.
  const count = fields.length + 2;
  // Undefined past the last question, and that is how the code below recognises the two extra
  // steps.
  const field = fields[step - 1];
  // A locked question can't be answered by the user, so `handleNext` lets it pass unanswered.
  const isLocked = field?.name === 'Country' && preferences.hasFinancialAid;
  // Without a field this can only be the step for the times, because the last step has no "Next".
  const handleNext = () => {
    if (field && !isLocked && !isAnswered(field, chosen.answers)) {
      showSnackbar(`Please select ${field.name}`);
    } else if (!field && chosen.slots.length === 0) {
      showSnackbar('Please select at least one timeslot');
    } else goTo(step + 1);
  };
  // Checks nothing again: steps change by one, so the last one is reached only through
  // `handleNext` on all the others, even after going back to alter an answer.
  const handleSubmit = () => submit(form.data, preferences.ownZone, method);

  // `filled` asks whether the answers have a key for the field, not what it holds, so a stored
  // null counts as "no preference" and a missing key as an open question.
  return (
    <Page title={`${service} ${t.preferences}`}>
      {/* All of it moves: with large letters on a small phone little room is left for the answers. */}
      <ScrollView ref={scroller} style={styles.fill} contentContainerStyle={styles.body}>
        <DefaultText size={14} color={PALETTE.gray[600]} style={styles.subHeading}>
          {t.subHeading}
        </DefaultText>
        <Card style={styles.card}>
          <Progress step={step} count={count} t={t} />
          {field ? (
            <FormField
              // The next question starts without the search and the place of this one.
              key={field.name}
              field={field}
              displayName={serviceRole || 'Expert'}
              value={chosen.answers[field.name]}
              filled={field.name in chosen.answers}
              onChange={(value) => preferences.handleChange(field.name, value)}
              showDropDown={field.name === 'Language' || field.name === 'Country'}
              disabled={isLocked}
              disabledMessage={t.countryFixedFinancialAid}
              translation={t}
            />
          ) : step < count ? (
            <TimeSlotStep {...chosen} {...preferences} t={t} />
          ) : (
            <MatchMethodStep method={method} onChange={setMethod} t={t} />
          )}
        </Card>
      </ScrollView>
      <KeyboardFoot>
        <ButtonPair
          // Another one: a second tap on the last "Next" must not send what nobody has read.
          key={step < count ? 'next' : 'send'}
          no={{
            icon: 'arrow-back',
            label: t.back,
            isFree: true,
            disabled: step === 1,
            onPress: () => goTo(step - 1),
          }}
          yes={
            step < count
              ? { endIcon: 'arrow-forward', label: t.next, onPress: handleNext }
              : { label: t.findMatches, onPress: handleSubmit }
          }
        />
      </KeyboardFoot>
    </Page>
  );
}

function Progress({ step, count, t }: { step: number; count: number; t: FormTexts }) {
  // Cut off, not rounded: step 2 of 3 reads "66 %", while the bar below takes the full fraction.
  const percent = Math.trunc((step / count) * 100);
  return (
    <View>
      <View style={styles.progress}>
        <Small poppins color={PALETTE.gray[600]}>{`${t.step} ${step} ${t.of} ${count}`}</Small>
        <Small poppins color={PALETTE.gray[600]}>{`${percent} %`}</Small>
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.bar, growing, { width: `${(step / count) * 100}%` }]} />
      </View>
    </View>
  );
}
/**
 * The animation names only its start, so on mounting the bar grows from nothing to its own width.
 * Later steps change the width of the same bar, and there the transition takes over.
 */
const growing = {
  animationName: { from: { width: '0%' } },
  animationDuration: 300,
  transitionProperty: 'width',
  transitionDuration: 300,
} as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  body: { flexGrow: 1, padding: SPACE.lg },
  subHeading: { marginBottom: SPACE.md },
  card: { flexGrow: 1, gap: SPACE.lg },
  progress: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: SPACE.xs },
  track: {
    height: 8,
    overflow: 'hidden',
    borderRadius: RADIUS.pill,
    backgroundColor: PALETTE.gray[200],
  },
  bar: { height: '100%', borderRadius: RADIUS.pill, backgroundColor: COLORS.blueDark },
});
