/*
 * Shows the questions and answers of one assessment as a list of cards. The entry's id from the
 * route makes both the key and the request, and Loaded hands the pairs to the list once they are
 * there.
 */
import { useQuery } from '@tanstack/react-query';
import { FlatList, StyleSheet } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import { Card } from '../../../ui/Card';
import { Loaded } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { Skeleton } from '../../../ui/Skeleton';
import { BoldText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';
import { assessmentKeys, getEntryQuesAns } from '../api';
import { PageSpinner } from '../PageSpinner';

/** What was answered in an assessment. */
export function EntryAnswers() {
  const { entry_id } = useParams<'AssessmentEntryQuesAns'>();
  // The pairs have no id, so the list keys them by position; two equal questions do not clash.
  const answers = useQuery({
    queryKey: assessmentKeys.answers(entry_id),
    queryFn: () => getEntryQuesAns(entry_id),
  });
  // Fetching alone is not enough: it is also true while cached answers are refreshed, when the
  // title should stay. After a failed first load it is false, so the placeholder gives way to the
  // title.
  const isWaiting = answers.isFetching && !answers.data;
  return (
    <Page title={isWaiting ? <Skeleton style={styles.title} /> : 'Your Answers'}>
      <Loaded query={answers} waiting={<PageSpinner />}>
        {(pairs) => (
          <FlatList
            data={pairs}
            keyExtractor={(_, position) => String(position)}
            renderItem={({ item: { label, value } }) => (
              <Card>
                <BoldText size={14}>{`Q: ${label}`}</BoldText>
                <BoldText size={14} color={COLORS.blueDark}>{`A: ${value || '–'}`}</BoldText>
              </Card>
            )}
            contentContainerStyle={styles.list}
          />
        )}
      </Loaded>
    </Page>
  );
}

const styles = StyleSheet.create({
  title: { width: 180, height: 22 },
  list: { gap: SPACE.sm, padding: SPACE.lg },
});
