import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { openAddress } from '../../core/links/openAddress';
import { useParams } from '../../core/navigation/useParams';
import { typedUseSelector } from '../../core/store';
import { PopupScreen } from '../../ui/PopupScreen';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE, TOUCH } from '../../ui/theme';
import { useGoBack, useLeave } from '../../ui/useGoBack';

/** Tells a client that their expert has not answered yet, and offers a way on. */
export function InactiveProvider() {
  const { service, provider, is_provider_plan, quelmo_plan_link } = useParams<'InactiveProvider'>();
  const name = typedUseSelector(({ user }) => user?.name);
  const goBack = useGoBack();
  const leave = useLeave();

  const buyPlan = async () => {
    if (quelmo_plan_link && !(await openAddress(quelmo_plan_link))) showSnackbar('Invalid URL');
  };
  const switchProvider = () =>
    leave('SwitchFeedback', { service_id: service.id, provider_id: provider.id });

  const { display_name } = service;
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
        <View style={styles.actions}>
          <Press onPress={goBack} style={styles.action}>
            <DefaultText size={15} color={PALETTE.gray[500]}>
              Skip
            </DefaultText>
          </Press>
          <Press
            onPress={is_provider_plan ? () => void buyPlan() : switchProvider}
            style={styles.action}
          >
            <BoldText size={15} color={COLORS.blueDark}>
              {is_provider_plan ? 'Buy quelmo plans' : 'Switch provider'}
            </BoldText>
            <Ionicons name="chevron-forward" size={18} color={COLORS.blueDark} />
          </Press>
        </View>
      </ScrollView>
    </PopupScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.sm, paddingHorizontal: SPACE.xl, paddingBottom: SPACE.lg },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  action: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
});
