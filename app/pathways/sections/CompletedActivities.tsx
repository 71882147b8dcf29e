/*
 * Shows the history one page at a time, with a bar to turn the pages once there are more records
 * than fit on one. The page number lives with the caller: a button changes it through setPage, and
 * useHistory then reads that page while the rows of the one before stay on show. When the read
 * fails, useHistory sets the number back to the last page that was loaded.
 */
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { NotLoaded, RetryLine } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { NoRows } from '../../ui/NoRows';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { COMPLETED_PAGE } from '../api';
import type { CompletedActivity as Completed } from '../records';
import { pathwayTexts } from '../texts';
import { CompletedActivity } from './CompletedActivity';
import { SectionCard } from './SectionCard';
import { type SetPage, useHistory } from './useHistory';

interface Props {
  /** From 1. */
  page: number;
  /**
   * Takes a function of the current page, so a turn counts from the latest number. An effect in
   * useHistory depends on it, so it is best a stable function, such as a state setter.
   */
  setPage: SetPage;
  openCompletedActivity?: (entry: Completed) => unknown;
  /** Whose history; the user's own when absent. */
  clientId?: number;
}

/** What has been done so far, page by page. */
export function CompletedActivities({ page, setPage, openCompletedActivity, clientId }: Props) {
  const t = usePageTexts(pathwayTexts);
  // shown stays undefined until a first page has come. isTurning is true while old rows stand in
  // for the page asked for, and holds both buttons back so that turns do not pile up.
  const { query, shown, isTurning } = useHistory(page, setPage, clientId);
  const total = shown?.totalRecords ?? 0;
  // A page that is partly filled counts as a whole one: one record more than COMPLETED_PAGE gives
  // 2. Without records the division gives 0, which Math.max lifts to 1.
  const lastPage = Math.max(1, Math.ceil(total / COMPLETED_PAGE));
  return (
    <SectionCard
      icon={{ name: 'flag', color: PALETTE.green[500] }}
      title={t['your-journey-so-far']}
      text={t['completed-activities']}
    >
      {!shown ? (
        <NotLoaded
          query={query}
          waiting={<Spinner size="large" />}
          failed={(error, retry) => <RetryLine error={error} retry={retry} />}
        />
      ) : shown.activities.length === 0 ? (
        <NoRows text={t['complete-activity-to-get-status']} />
      ) : (
        <View>
          {shown.activities.map((entry) => (
            <CompletedActivity
              key={entry.id}
              completedActivity={entry}
              openCompletedActivity={openCompletedActivity}
              translation={t}
            />
          ))}
        </View>
      )}
      {total > COMPLETED_PAGE && (
        <View style={styles.bar}>
          <Turn
            label={t.prev}
            disabled={page <= 1 || isTurning}
            onPress={() => setPage((now) => now - 1)}
          />
          <DefaultText size={13} color={PALETTE.gray[600]}>
            {t['page-of'].replace('{page}', `${page}`).replace('{totalPage}', `${lastPage}`)}
          </DefaultText>
          <Turn
            label={t.next}
            disabled={page >= lastPage || isTurning}
            onPress={() => setPage((now) => now + 1)}
          />
        </View>
      )}
    </SectionCard>
  );
}

const Turn = ({ label, ...press }: { label: string; disabled: boolean; onPress: () => void }) => (
  <Press {...press} style={styles.turn}>
    <BoldText size={14} color={COLORS.blueDark}>
      {label}
    </BoldText>
  </Press>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
  turn: { minWidth: 64, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
