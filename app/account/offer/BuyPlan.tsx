/*
 * Shows a dialog with one of three offers over the screen it was opened from. The route's type
 * picks the view from a table, and its data is spread into that view as props. The Close button
 * and the dialog's own onClose share one handler.
 */
import { StyleSheet, View } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { Dialog } from '../../ui/Dialog';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';
import { NoActivePlanView, ProviderPlanView, SessionAvailView } from './offers';

/**
 * The keys are the values that the route's type may have. A new type needs an entry here, or Offer
 * is undefined and React throws when it renders.
 */
const VIEWS = {
  SessionAvail: SessionAvailView,
  ProviderPlan: ProviderPlanView,
  NoActivePlans: NoActivePlanView,
};

/** Over a chat: how many sessions are left, and where there are more. */
export function BuyPlan() {
  const { type, data } = useParams<'BuyPlan'>();
  const handleClose = useGoBack();
  const Offer = VIEWS[type];
  return (
    <Dialog onClose={handleClose} style={styles.card}>
      <View style={styles.head}>
        <BoldText size={22} accessibilityRole="header">
          Buy Plan
        </BoldText>
        <ToolButton label="Close" onPress={handleClose} style={styles.close}>
          <DefaultText size={20} color={PALETTE.gray[500]}>
            ✕
          </DefaultText>
        </ToolButton>
      </View>
      <Offer {...data} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.md, padding: SPACE.lg },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // The sign, not its touch area, ends where the text ends.
  close: { marginRight: -SPACE.md },
});
