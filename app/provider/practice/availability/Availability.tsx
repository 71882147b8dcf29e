import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { timezone, timezoneOptions } from '../../../core/dates/zones';
import { useParams } from '../../../core/navigation/useParams';
import { Screen } from '../../../ui/Screen';
import { SearchableSelect } from '../../../ui/selects/SearchableSelect';
import { TitleBar } from '../../../ui/TitleBar';
import { TopTabs } from '../../../ui/TopTabs';
import { BoldText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';
import { GoogleCalendarTab } from './calendar/GoogleCalendarTab';
import { DaysOffTab } from './DaysOffTab';
import { TimeslotsTab } from './TimeslotsTab';

/** When clients can book. The zone only says on whose clocks this is shown. */
export function Availability() {
  const { key = 'timeslots' } = useParams<'Availability'>() ?? {};
  const [currentTZ, setCurrentTZ] = useState(timezone);
  return (
    <Screen style={styles.screen}>
      <TitleBar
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
      />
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
    </Screen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  // The names of some zones need a line of their own.
  header: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
    paddingTop: SPACE.xs,
    paddingRight: SPACE.sm,
  },
  zone: { maxWidth: '100%' },
});
