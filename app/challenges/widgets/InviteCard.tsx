import Feather from '@expo/vector-icons/Feather';
import { type QueryKey, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { messageOf } from '../../core/http/errors';
import { share } from '../../core/platform/share';
import { Card } from '../../ui/Card';
import { BackDropLoader } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { BoldText, Small } from '../../ui/text';
import { RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { PartFailed } from './PartFailed';

interface Props {
  queryKey: QueryKey;
  read: () => Promise<{ link: string }>;
}

/** Shares the link by which others join. */
export function InviteCard({ queryKey, read }: Props) {
  const { data, error, isFetching, refetch } = useQuery({ queryKey, queryFn: read });
  const link = data?.link;
  return (
    <Card style={styles.card}>
      <BoldText size={15}>Invite Friends</BoldText>
      {error && !link && !isFetching ? (
        <PartFailed text={messageOf(error)} retry={() => void refetch()} />
      ) : (
        <View style={styles.frame}>
          <Press
            accessibilityLabel="Share the link"
            onPress={link ? () => void share(link, link).catch(() => {}) : undefined}
            style={styles.row}
          >
            <Small poppins color={PALETTE.gray[600]} numberOfLines={1} style={styles.link}>
              {link}
            </Small>
            <Feather name="share-2" size={18} color={COLORS.blueDark} />
          </Press>
          {isFetching && <BackDropLoader loadSize={20} isPatient={link !== undefined} />}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.sm },
  frame: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
  },
  row: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.md,
  },
  link: { flex: 1 },
});
