/*
 * A sheet for a client whose expert has not responded. One flag, `is_provider_plan`, decides
 * between two ways on: opening the link to a plan, or going to SwitchFeedback to choose somebody
 * else. Skip just goes back.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { openAddress } from '../../core/links/openAddress';
import { useParams } from '../../core/navigation/useParams';
import { typedUseSelector } from '../../core/store';
import { ButtonPair } from '../../ui/ButtonPair';
import { PopupScreen } from '../../ui/PopupScreen';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useGoBack, useLeave } from '../../ui/useGoBack';

/** Tells a client that their expert has not answered yet, and offers a way on. */
export function InactiveProvider() {
  const { service, provider, is_provider_plan, quelmo_plan_link } = useParams<'InactiveProvider'>();
  const name = typedUseSelector(({ user }) => user?.name);
  const goBack = useGoBack();
  const leave = useLeave();

  const buyPlan = async () => {
    // An empty link ends the condition at once, so nothing is opened and no message appears. The
    // snackbar is for a link that was tried and for which `openAddress` gave a falsy result.
    if (quelmo_plan_link && !(await openAddress(quelmo_plan_link))) showSnackbar('Invalid URL');
  };
  // SwitchFeedback needs both ids: together they name the draft of the client's reason and tell
  // the server which expert is left in which service.
  const switchProvider = () =>
    leave('SwitchFeedback', { service_id: service.id, provider_id: provider.id });

  const { display_name } = service;
  // The same flag picks the "yes" button below. Change both together, or the text would offer one
  // thing and the button do another.
  const offer = is_provider_plan
    ? 'We recommend switching to a Quelmo Guaranteed Provider, who ensures a connection within 24 hours.'
    : `Do you want to choose a different ${display_name} ?`;
  return (
    <PopupScreen snapPoints={['30%']}>
      <ScrollView contentContainerStyle={styles.content}>
        <BoldText size={16} accessibilityRole="header">
          {`Hi, ${name ?? ''}`}
        </BoldText>
        <DefaultText size={14} color={PALETTE.gray[700]}>
          {`We noticed that your ${display_name} ${provider.name}, haven’t responded yet. ${offer}`}
        </DefaultText>
        <ButtonPair
          no={{ label: 'Skip', onPress: goBack }}
          yes={
            is_provider_plan
              ? { label: 'Buy quelmo plans', onPress: () => void buyPlan() }
              : { label: 'Switch provider', onPress: switchProvider }
          }
        />
      </ScrollView>
    </PopupScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.lg, paddingHorizontal: SPACE.xl, paddingBottom: SPACE.lg },
});
