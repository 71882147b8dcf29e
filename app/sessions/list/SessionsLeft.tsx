/*
 * Shows a row with the client's remaining sessions for the chosen service, and opens the
 * statistics of that same service when pressed. The figure comes from a query kept per service,
 * which is read anew when the screen is returned to. Placeholders in the shape of the row stand in
 * until there is something to show.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useFreshQuery } from '../../ui/Loaded';
import { Press } from '../../ui/Press';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText } from '../../ui/text';
import { COLORS, COLUMN, RADIUS, SHADOW, SPACE, TOUCH } from '../../ui/theme';
import { getSesssionStats, sessionKeys } from '../sessionApi';

/** How many sessions a client can still have; leads to the figures behind that. */
export function SessionsLeft({ serviceId }: { serviceId: number }) {
  const navigation = useNavigation();
  // The service id is part of the key, so each service has its own cached figures and a change of
  // service does not show the number of the one before.
  const stats = useQuery({
    queryKey: sessionKeys.stats(serviceId),
    queryFn: () => getSesssionStats(serviceId),
  });
  // Reads again on coming back: sessions are bought in the web app.
  useFreshQuery(stats);
  // Placeholders need both conditions: a later read keeps the old number in view, and a failed
  // first read ends in the row, not in endless waiting. Without data the number becomes '' and
  // trim removes the space left before "sessions remaining". A remaining of 0 is kept by ?? and
  // reads "0 sessions remaining".
  const { data, isFetching } = stats;

  return (
    <View style={styles.place}>
      {!data && isFetching ? (
        <Skeletons style={styles.row}>
          <Skeleton isStill style={styles.disc} />
          <Skeleton isStill style={{ width: 90, height: 20 }} />
          <Skeleton isStill style={{ width: 40, height: 20 }} />
        </Skeletons>
      ) : (
        <Press
          onPress={() => navigation.navigate('SessionStats', { service_id: serviceId })}
          style={styles.row}
        >
          <Feather name="alert-circle" size={20} color="black" />
          <BoldText size={14} style={styles.text}>
            {`${data?.remaining ?? ''} sessions remaining`.trim()}
          </BoldText>
          <Feather name="chevron-right" size={20} color={COLORS.textColorLight} />
        </Press>
      )}
    </View>
  );
}

/**
 * The placeholders and the real row share the row style, so the content below does not jump when
 * the figure arrives.
 */
const styles = StyleSheet.create({
  place: { ...COLUMN, paddingHorizontal: SPACE.lg, paddingVertical: SPACE.md },
  row: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  disc: { width: 25, height: 25, borderRadius: 13 },
  text: { flex: 1 },
});
