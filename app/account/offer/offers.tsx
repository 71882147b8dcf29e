/*
 * Holds the three bodies of the plan dialog and the small parts they share. Each view takes the
 * same offer record, greets the user by name if there is one, and ends in buttons that lead to web
 * pages. Links run from the record, or from the general plans page where the record gives none,
 * through WayOn into useBuying. The views keep no state of their own.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { webApp } from '../../core/config/servers';
import { useBuying } from '../../core/links/useBuying';
import { FormButton } from '../../ui/FormButton';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import type { PlanOffer, Quota } from '../records';

const plansPage = `${webApp}/plans/all`;
const CYAN = PALETTE.cyan[700];
/**
 * Spread into the text of all three views, so their size and colour change together here.
 */
const grey = { size: 14, color: PALETTE.gray[600] };

/** For a plan that still has sessions, or had some. */
export function SessionAvailView({
  user_name,
  service_name = '',
  monthly_session,
  total_session,
  quelmo_plan_link = plansPage,
}: PlanOffer) {
  // A quota is an object, so one with nothing taken still gets its line, and only a missing quota
  // drops it. The default link steps in for undefined alone: an empty string stays empty and
  // disables its button.
  return (
    <>
      <DefaultText {...grey}>
        {`${hi(user_name)}, your `}
        <BoldText>{service_name}</BoldText> session this month:
      </DefaultText>
      <View>
        {monthly_session && <Left label="Monthly Remaining:" of={monthly_session} slash="/" />}
        {total_session && <Left label="Total remaining:" of={total_session} slash=" / " />}
      </View>
      <DefaultText size={13} color={PALETTE.gray[500]}>
        Want extra sessions?
      </DefaultText>
      <WayOn icon="sparkles" label={`Buy More ${service_name} Sessions`} link={quelmo_plan_link} />
      <WayOn isOutlined label="Explore All Plans" link={plansPage} />
    </>
  );
}

/** For a plan that the expert sells. Offers others, too, where the expert does not answer. */
export function ProviderPlanView({
  user_name,
  provider_name = '',
  provider_plan_link,
  is_provider_active,
  quelmo_plan_link = plansPage,
}: PlanOffer) {
  // The expert's own link has no default, so without it that button is shown but disabled. The
  // second half appears for false and also when is_provider_active is not given at all.
  return (
    <>
      <DefaultText {...grey}>
        {`${hi(user_name, 'Hello')}! You are currently connected with `}
        <DefaultText color={CYAN} style={styles.underlined}>
          {provider_name}
        </DefaultText>
        .
      </DefaultText>
      <WayOn icon="sparkles" label={`View ${provider_name}'s Plans`} link={provider_plan_link} />
      {!is_provider_active && (
        <>
          <View style={styles.divider}>
            <View style={styles.line} />
            <Small poppins color={PALETTE.gray[500]}>
              Need a faster response?
            </Small>
            <View style={styles.line} />
          </View>
          <View style={styles.warning}>
            <DefaultText size={13} color={PALETTE.amber[800]}>
              {`${provider_name} hasn't responded yet. To avoid delays, you can explore other verified Quelmo experts.`}
            </DefaultText>
          </View>
          <WayOn isOutlined icon="people" label="Explore Quelmo Plans" link={quelmo_plan_link} />
        </>
      )}
    </>
  );
}

export const NoActivePlanView = ({ user_name, quelmo_plan_link = plansPage }: PlanOffer) => (
  <>
    <DefaultText
      {...grey}
    >{`${hi(user_name)}, you currently have no active plans yet.`}</DefaultText>
    <WayOn icon="sparkles" label="Explore All Plans" link={quelmo_plan_link} />
  </>
);

/**
 * An empty name counts as none, which avoids a trailing space: hi('Ana', 'Hello') is "Hello Ana",
 * hi('') is "Hi".
 */
const hi = (name?: string, hello = 'Hi') => (name ? `${hello} ${name}` : hello);

interface LeftProps {
  label: string;
  of: Quota;
  slash: string;
}

/**
 * Shows what is left, not what is taken: a total of 8 with 3 taken reads "5/8 sessions". Were 10
 * taken, Math.max would keep it at "0/8" instead of "-2/8".
 */
const Left = ({ label, of: { total, taken }, slash }: LeftProps) => (
  <DefaultText {...grey}>
    {`${label} `}
    <BoldText color="black">{`${Math.max(0, total - taken)}${slash}${total} sessions`}</BoldText>
  </DefaultText>
);

/**
 * The looks are picked from FormButton's own props, so their types follow that component.
 */
interface WayOnProps
  extends Pick<ComponentProps<typeof FormButton>, 'icon' | 'label' | 'isOutlined'> {
  /** Without an address there is nowhere to go. */
  link: string | undefined;
}

/** Leads out of the app. The popup stays until its user is back. */
function WayOn({ link, isOutlined, ...button }: WayOnProps) {
  // The way to leave the popup goes into useBuying, which therefore decides when it is called; a
  // press calls only buy.
  const { buy } = useBuying(useLeave());
  return (
    <FormButton {...button} isOutlined={isOutlined} disabled={!link} onPress={() => buy(link)} />
  );
}

const styles = StyleSheet.create({
  underlined: { textDecorationLine: 'underline' },
  divider: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: PALETTE.gray[300] },
  warning: {
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.amber[200],
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.amber[50],
  },
});
