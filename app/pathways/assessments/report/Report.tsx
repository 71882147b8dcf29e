/*
 * Reads one report of an entry and lays out its description, a card for each parameter and the
 * suggested pathways, if there are some. The cached report is the one source for all of these.
 * NextSteps changes that same record when a pathway is subscribed, so the new state comes back
 * down through this query without a copy in local state.
 */
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet } from 'react-native';
import { useParams } from '../../../core/navigation/useParams';
import { Loaded } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { BoldText, DefaultText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { assessmentKeys, getReport } from '../api';
import { PageSpinner } from '../PageSpinner';
import { NextSteps } from './NextSteps';
import { ReportParameterCard } from './ReportParameterCard';

/** What an assessment has found, and which pathways would help. */
export function Report() {
  // Both ids are needed to name a report. They go on to NextSteps as well, which builds the same
  // query key from them.
  const { entry_id, report_id } = useParams<'AssessmentReport'>();
  const report = useQuery({
    queryKey: assessmentKeys.report(entry_id, report_id),
    queryFn: () => getReport(entry_id, report_id),
  });
  // The plain title stands in until the report is there, and also where its name is empty. The
  // parameters go to NextSteps too, which looks up in them the topic of each pathway.
  return (
    <Page title={report.data?.name || 'Report'}>
      <Loaded query={report} waiting={<PageSpinner />}>
        {({ desc, parameters, entry, pathways }) => (
          <ScrollView contentContainerStyle={styles.content}>
            {desc ? <DefaultText size={14}>{desc}</DefaultText> : null}
            {parameters.map((parameter) => (
              <ReportParameterCard key={parameter.id} entry={entry} parameter={parameter} />
            ))}
            {pathways.length > 0 && (
              <>
                <BoldText size={18} accessibilityRole="header" style={styles.heading}>
                  Suggested Next Step
                </BoldText>
                <NextSteps
                  pathways={pathways}
                  parameters={parameters}
                  entryId={entry_id}
                  reportId={report_id}
                />
              </>
            )}
          </ScrollView>
        )}
      </Loaded>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.md, padding: SPACE.lg, paddingBottom: SPACE.xl },
  heading: { marginTop: SPACE.sm, textAlign: 'center' },
});
