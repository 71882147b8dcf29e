/*
 * Reads an invitation link through a query and shows it in a card, where a press shares it. The
 * caller gives both the key and the reading function, so the same card serves different subjects
 * as long as their keys differ.
 */
import { type QueryKey, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { share } from '../../core/platform/share';
import { Card } from '../../ui/Card';
import { LinkRow } from '../../ui/LinkRow';
import { BackDropLoader } from '../../ui/loaders';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';
import { PartFailed } from './PartFailed';

interface Props {
  queryKey: QueryKey;
  read: () => Promise<{ link: string }>;
}

/** Shares the link by which others join. */
export function InviteCard({ queryKey, read }: Props) {
  const { data, error, isFetching, refetch } = useQuery({ queryKey, queryFn: read });
  // Undefined until an answer has come, and until then the row cannot be pressed. The failure
  // shows only with no link and no reading under way, so a retry brings back the row with its
  // loader. If a later reading fails, the earlier link stays and can still be shared.
  const link = data?.link;
  return (
    <Card style={styles.card}>
      <BoldText size={15} accessibilityRole="header">
        Invite Friends
      </BoldText>
      {error && !link && !isFetching ? (
        <PartFailed text={messageOf(error)} retry={() => void refetch()} />
      ) : (
        <View style={styles.frame}>
          <Press
            accessibilityLabel="Share the link"
            onPress={link ? () => void share(link, link).catch(() => {}) : undefined}
          >
            <LinkRow link={link} />
          </Press>
          {isFetching && <BackDropLoader loadSize={20} isPatient={link !== undefined} />}
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.sm },
  frame: { overflow: 'hidden', borderRadius: RADIUS.md },
});
