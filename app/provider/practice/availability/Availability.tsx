/*
 * Holds the zone in which the expert's availability is shown and hands it to the tabs for time
 * slots and days off. Picking another zone in the title renders both again, and they group their
 * entries anew for it. The calendar tab gets no zone. Which tab is shown comes from the route.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { timezone, timezoneOptions } from '../../../core/dates/zones';
import { useParams } from '../../../core/navigation/useParams';
import { Page } from '../../../ui/Page';
import { SearchableSelect } from '../../../ui/selects/SearchableSelect';
import { TopTabs } from '../../../ui/TopTabs';
import { BoldText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import { GoogleCalendarTab } from './calendar/GoogleCalendarTab';
import { DaysOffTab } from './DaysOffTab';
import { TimeslotsTab } from './TimeslotsTab';

/** When clients can book. The zone only says on whose clocks this is shown. */
export function Availability() {
  // The route may carry no params, hence the empty object. A key has to equal that of a tab below:
  // the calendar page, for one, comes here with 'googlecalendar'.
  const { key = 'timeslots' } = useParams<'Availability'>() ?? {};
  // Kept here and not in a tab, so that both lists follow one choice. It is not stored: a new
  // mount starts from timezone again.
  const [currentTZ, setCurrentTZ] = useState(timezone);
  return (
    <Page
      isWide
      title={
        <View style={styles.header}>
          <BoldText size={20} accessibilityRole="header" maxFontSizeMultiplier={1.3}>
            Availability
          </BoldText>
          <SearchableSelect
            options={timezoneOptions}
            value={currentTZ}
            onChange={setCurrentTZ}
            placeholder="Search timezone..."
            style={styles.zone}
          />
        </View>
      }
    >
      <TopTabs
        eager
        shown={key}
        tabs={[
          {
            key: 'timeslots',
            title: 'Time Slots',
            pane: <TimeslotsTab currentTZ={currentTZ} />,
          },
          { key: 'daysoff', title: 'Days Off', pane: <DaysOffTab currentTZ={currentTZ} /> },
          { key: 'googlecalendar', title: 'Calendar', pane: <GoogleCalendarTab /> },
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  // The names of some zones need a line of their own.
  header: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
    paddingTop: SPACE.xs,
  },
  zone: { maxWidth: '100%' },
});
