import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useFreshQuery } from '../../ui/Loaded';
import { Press } from '../../ui/Press';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { BoldText } from '../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { getSesssionStats, sessionKeys } from '../sessionApi';

/** How many sessions a client can still have; leads to the figures behind that. */
export function SessionsLeft({ serviceId }: { serviceId: number }) {
  const navigation = useNavigation();
  const stats = useQuery({
    queryKey: sessionKeys.stats(serviceId),
    queryFn: () => getSesssionStats(serviceId),
  });
  // Who comes back from the web app may have bought some.
  useFreshQuery(stats);
  const { data, isFetching } = stats;

  if (!data && isFetching) {
    return (
      <Skeletons style={styles.bar}>
        <View style={styles.content}>
          <Skeleton isStill style={styles.disc} />
          <Skeleton isStill style={{ width: 90, height: 20 }} />
          <Skeleton isStill style={{ width: 40, height: 20 }} />
        </View>
      </Skeletons>
    );
  }
  return (
    <Press
      onPress={() => navigation.navigate('SessionStats', { service_id: serviceId })}
      style={[styles.bar, styles.content]}
    >
      <Feather name="alert-circle" size={20} color="black" />
      <BoldText size={14} style={styles.text}>
        {`${data?.remaining ?? ''} sessions remaining`.trim()}
      </BoldText>
      <Feather name="chevron-right" size={20} color={COLORS.textColorLight} />
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: TOUCH,
    justifyContent: 'center',
    marginHorizontal: SPACE.lg,
    marginBottom: SPACE.md,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
  },
  content: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  disc: { width: 25, height: 25, borderRadius: 13 },
  text: { flex: 1 },
});
