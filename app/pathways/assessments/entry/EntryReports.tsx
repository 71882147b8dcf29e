/*
 * Lists the reports of one assessment in a sheet, or goes straight to the report if there is just
 * one. The loaded list decides: a single report makes `only`, on which an effect leaves the sheet,
 * while several become rows that navigate on a press. Both ways build their parameters with
 * paramsOf.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '../../../core/http/errors';
import { useParams } from '../../../core/navigation/useParams';
import { Loaded } from '../../../ui/Loaded';
import { Spinner } from '../../../ui/loaders';
import { Notice } from '../../../ui/Notice';
import { PopupScreen } from '../../../ui/PopupScreen';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { useLeave } from '../../../ui/useGoBack';
import { assessmentKeys, type EntryReportItem, getEntryReports } from '../api';
import { ENTRY_SCREENS } from '../entryScreens';

/**
 * The item's own id becomes `report_id`: { id: 9, entry_id: 4 } gives { entry_id: 4, report_id: 9
 * }.
 */
const paramsOf = ({ id, entry_id }: EntryReportItem) => ({ entry_id, report_id: id });

/** The reports made from one assessment. The only one opens in the place of this sheet. */
export function EntryReports() {
  const { entry_id } = useParams<'AssessmentEntryReport'>();
  const navigation = useNavigation();
  const reports = useQuery({
    queryKey: assessmentKeys.reports(entry_id),
    queryFn: () => getEntryReports(entry_id),
  });
  // While there is no data the empty list leaves both undefined, and so `only` too. One report
  // sets `only`; a second one clears it.
  const [first, second] = reports.data ?? [];
  const only = second ? undefined : first;
  const leave = useLeave();
  // Navigation changes state outside this component, so it has to wait until rendering is over.
  useEffect(() => {
    if (only) leave(ENTRY_SCREENS.report, paramsOf(only));
  }, [only, leave]);

  return (
    <PopupScreen snapPoints={['40%']}>
      <View style={styles.content}>
        <BoldText size={20} accessibilityRole="header">
          Reports
        </BoldText>
        <Loaded
          query={reports}
          waiting={waiting}
          failed={(error, retry) => (
            <Notice
              title={messageOf(error)}
              tone="error"
              action={{ label: 'Try again', onPress: retry }}
            />
          )}
        >
          {(all) => {
            // Keeps the spinner until the effect has left the sheet; otherwise a list of one row
            // would flash up.
            if (only) return waiting;
            if (all.length === 0) return <Notice title="No reports found" />;
            return all.map((report) => (
              <Press
                key={report.id}
                onPress={() => navigation.navigate(ENTRY_SCREENS.report, paramsOf(report))}
                style={styles.report}
              >
                <DefaultText size={15}>{report.name}</DefaultText>
              </Press>
            ));
          }}
        </Loaded>
      </View>
    </PopupScreen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', gap: SPACE.md, padding: SPACE.lg, paddingTop: 0 },
  middle: { marginVertical: 'auto' },
  report: {
    alignSelf: 'stretch',
    minHeight: TOUCH,
    justifyContent: 'center',
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.slate[100],
  },
});

/**
 * Must stand below `styles`, which it reads as soon as the module runs.
 */
const waiting = <Spinner size={35} style={styles.middle} />;
