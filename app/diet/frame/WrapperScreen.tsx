/*
 * Frames a meal tracker page with a header that names the shown day, the tabs below it, and a
 * month strip that can be laid over both. The day is not kept here: it comes from the store
 * through useMealDay, and a choice in the strip goes back there through chooseMealDay, which also
 * refreshes the meals. Local state holds just whether the strip is open.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { toReadableDate } from '../../core/dates/monthStrip';
import { MonthStrip } from '../../ui/dates/MonthStrip';
import { LightStatusBar } from '../../ui/LightStatusBar';
import { Backdrop } from '../../ui/Overlay';
import { Screen } from '../../ui/Screen';
import { COLORS, COLUMN, FILL } from '../../ui/theme';
import { useBackLayer, useOnOpenRoute } from '../../ui/useBackLayer';
import { BottomNavbar, type SubScreen } from './BottomNavbar';
import { MLheader } from './MLheader';
import { chooseMealDay, useMealDay } from './mealDay';

interface Props {
  screenName: SubScreen;
  setScreenName: (name: SubScreen) => void;
  /** A sheet beside this screen takes the place of the tabs. */
  isBottomSheetOpen: boolean;
  children: ReactNode;
}

/** What the client's and the dietitian's meal trackers share: the day, its strip, and the tabs. */
export function WrapperScreen({ screenName, setScreenName, isBottomSheetOpen, children }: Props) {
  // The header toggles this, and the backdrop closes it; choosing a day leaves it as it is.
  const [isOpen, setOpen] = useState(false);
  // While the store holds null, day is today but isChosen is false: the header then names today,
  // and the strip gets no day to mark.
  const { day, isChosen } = useMealDay();
  const close = () => setOpen(false);
  const isOnTop = useOnOpenRoute();
  // Close is handed over only while the strip is open and this route is the open one; otherwise
  // there is no layer here to close.
  useBackLayer(isOpen && isOnTop ? close : undefined);
  return (
    <Screen style={styles.screen}>
      <LightStatusBar />
      <MLheader
        DateSelected={toReadableDate(day)}
        isOpen={isOpen}
        onClick={() => setOpen(!isOpen)}
      />
      <View style={styles.body}>
        <View style={styles.page}>{children}</View>
        {!isBottomSheetOpen && (
          <BottomNavbar currentScreenName={screenName} setScreenName={setScreenName} />
        )}
        {isOpen && (
          <View style={styles.layer}>
            <Backdrop color="rgba(0, 0, 0, 0.5)" onPress={close} />
            <MonthStrip day={isChosen ? day : undefined} onChoose={chooseMealDay} />
          </View>
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // Goes on behind the status bar.
  screen: { backgroundColor: COLORS.blueDark },
  body: { flex: 1, backgroundColor: COLORS.screenBg },
  page: { flex: 1, ...COLUMN },
  // Above the tabs.
  layer: { ...FILL, zIndex: 20 },
});
