/*
 * A popup that shows what a video session costs and offers two ways to start it. Both ways come
 * from one useVideoStart, whose single busy flag covers the button and the link alike. The price
 * loads on its own and holds nothing up: a session can be started before it is there or when it
 * fails to load.
 */
import Feather from '@expo/vector-icons/Feather';
import { useQuery } from '@tanstack/react-query';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { FormButton } from '../../ui/FormButton';
import { PopupScreen } from '../../ui/PopupScreen';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { getSessionCost } from './api';
import { useVideoStart } from './useVideoStart';

/** Where an expert starts a video session outside any appointment. */
export function NewSession() {
  // Called once here and shared by both controls. A call for each would give them separate busy
  // flags, and one could be pressed while the other is starting.
  const start = useVideoStart();
  return (
    <PopupScreen snapPoints={['25%']}>
      <View style={styles.content}>
        <Feather name="video" size={32} color={COLORS.blueLight} />
        <DefaultText size={20} accessibilityRole="header">
          Video Session
        </DefaultText>
        <Price />
        <FormButton
          label="Start"
          isBusy={start.isBusy}
          onPress={start.onTheWeb}
          style={styles.start}
        />
        <View style={styles.row}>
          <DefaultText size={14} color={PALETTE.gray[500]}>
            Facing issues?{'\u00a0'}
          </DefaultText>
          <Press
            accessibilityRole="link"
            disabled={start.isBusy}
            onPress={start.inTheApp}
            style={styles.link}
          >
            <DefaultText size={14} color={COLORS.blueDark}>
              Try this option
            </DefaultText>
          </Press>
        </View>
        <DefaultText size={12} color={PALETTE.gray[500]} style={styles.centred}>
          Please avoid use of zoom or other 3rd party tools as we can't track those sessions
        </DefaultText>
      </View>
    </PopupScreen>
  );
}

/** What the client pays. */
function Price() {
  // Client and service come from the route, so the popup has to be opened with both.
  const { user_id, service_id } = useParams<'NewSession'>();
  // Both ids belong in the key; without one of them, the cached price of another client or service
  // could show up here. Note the order: the key has the service first, getSessionCost takes the
  // user first.
  const { data, isPending } = useQuery({
    queryKey: ['video-session-cost', service_id, user_id],
    queryFn: () => getSessionCost(user_id, service_id),
  });
  // The spinner shows until the query has either an answer or an error. After that a price of 25
  // reads "$ 25", while an error, an answer without a session and a price of 0 all read "$ -".
  return (
    <View style={styles.row}>
      <DefaultText size={16} color={PALETTE.gray[500]}>
        Payable:{' '}
      </DefaultText>
      {isPending ? (
        <ActivityIndicator size="small" color={COLORS.blueLight} accessibilityLabel="Loading" />
      ) : (
        <BoldText size={16} color={COLORS.blueDark}>
          $ {data?.session?.price || '-'}
        </BoldText>
      )}
    </View>
  );
}

/**
 * The price and the help line share row. Its minimum height keeps the price line from getting
 * lower than 32 whether it holds the spinner or the amount, and wrapping lets the help link drop
 * below its question on a narrow screen.
 */
const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', padding: SPACE.lg, paddingTop: 0 },
  row: {
    minHeight: 32,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
  start: { minWidth: 200, marginVertical: SPACE.sm },
  link: { minHeight: TOUCH, justifyContent: 'center' },
  centred: { textAlign: 'center' },
});
