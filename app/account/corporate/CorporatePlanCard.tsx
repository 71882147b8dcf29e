/*
 * Draws one applied plan as a list of facts and lets the client remove it. A press on the cross
 * sends the delete; on success the plan is filtered out of the cached company, and success or
 * failure alike hands whatever active services came back to `followPlans`. While the delete runs,
 * the button is busy and a loader lies over the card.
 */
import Feather from '@expo/vector-icons/Feather';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { BackDropLoader } from '../../ui/loaders';
import { ToolButton } from '../../ui/ToolButton';
import { RADIUS, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { namesOf, PlanFacts, shownCode } from '../PlanFacts';
import { followPlans } from '../plans/joinPlan';
import { type CorporatePlan, deleteCorpPlan } from './api';
import { showCompany } from './companyCache';

/** A plan code on the account. The cross removes it. */
export const CorporatePlanCard = memo(({ plan }: { plan: CorporatePlan }) => {
  const code = shownCode(plan.coupon);
  const removal = useChange({
    // The raw coupon goes to the server and finds the plan in the cache; `code` is for display
    // only.
    mutationFn: () => deleteCorpPlan(plan.coupon),
    onSuccess: () => {
      showCompany((company) => ({
        ...company,
        plans: company.plans.filter(({ coupon }) => coupon !== plan.coupon),
      }));
    },
    // After a failure, too: the answer alone may have got lost.
    onSettled: (left) => void followPlans(left?.activeServices),
  });
  return (
    <PlanFacts
      hasCorner
      facts={[
        ['Code:', code],
        ['Plan:', plan.product_name],
        ['Services Includes:', namesOf(plan.services)],
      ]}
    >
      <ToolButton
        label={`Remove ${code}`}
        isBusy={removal.isPending}
        onPress={() => removal.mutate()}
        style={styles.cross}
      >
        <Feather name="x" size={20} color="black" />
      </ToolButton>
      {removal.isPending && <BackDropLoader style={styles.loader} />}
    </PlanFacts>
  );
});

const styles = StyleSheet.create({
  cross: { position: 'absolute', top: SPACE.xs, right: 0 },
  loader: { borderRadius: RADIUS.lg },
});
