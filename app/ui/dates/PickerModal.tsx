/*
 * Lets a month or a year be picked from twelve cells in an overlay. The arrows and the cells
 * change a working date held here; the title, the cells and the marked one follow from it, and the
 * owner hears of it only at OK. In the month view the title leads to the years, and a picked year
 * leads back; with `yearOnly` the years stay. `cellDate` and `turned` move the whole date, so its
 * day and time are kept where the month allows it.
 */
import Feather from '@expo/vector-icons/Feather';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Backdrop, Overlay } from '../Overlay';
import { ToolButton } from '../ToolButton';
import { BoldText, DefaultText } from '../text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE, TOUCH } from '../theme';
import { cellDate, monthName, turned, YEARS_BEFORE } from './monthGrid';
import { FooterButton } from './PlatformPicker';

interface Props {
  modalVisible?: boolean;
  setModalVisible: (visible: boolean) => void;
  yearOnly?: boolean;
  date: Date;
  onChange: (date: Date) => void;
}

/**
 * Twelve fits both views: the months of a year, and one page of years, which `turned` also moves
 * by 12.
 */
const CELLS = Array.from({ length: 12 }, (_, n) => n);

/** A grid of months or years. What was picked stays picked, also after "Cancel". */
export function PickerModal({
  modalVisible = false,
  setModalVisible,
  yearOnly = false,
  date,
  onChange,
}: Props) {
  // `date` gives the first value only. While the modal stays mounted, a later change of the prop
  // does not reach the grid.
  const [working, setWorking] = useState(date);
  const [showsYears, setShowsYears] = useState(false);
  // `yearOnly` wins, so a press on the title then changes nothing in the grid.
  const isSelectingYear = yearOnly || showsYears;
  const year = working.getFullYear();
  // For 2024 the year grid runs from 2018 to 2029, with the working year in the seventh cell.
  const first = year - YEARS_BEFORE;
  // Closes the forward arrow in both views. A page of years may still reach too far, and `turned`
  // caps it: in 2025, a step on from 2020 leads to 2025, not to 2032.
  const isLatest = year >= new Date().getFullYear();
  const hide = () => setModalVisible(false);
  return (
    <Overlay visible={modalVisible} onClose={hide} animationType="fade">
      <View style={styles.screen}>
        <Backdrop color="rgba(0, 0, 0, 0.5)" onPress={hide} />
        <View style={styles.card}>
          <View style={styles.bar}>
            <Turn
              name="chevron-left"
              label="Previous"
              onPress={() => setWorking(turned(working, -1, isSelectingYear))}
            />
            <Pressable
              accessibilityRole="button"
              aria-expanded={isSelectingYear}
              onPress={() => setShowsYears(!showsYears)}
              style={styles.title}
            >
              <BoldText size={16} color="white">
                {isSelectingYear ? `${first} - ${first + 11}` : year}
              </BoldText>
            </Pressable>
            <Turn
              name="chevron-right"
              label="Next"
              disabled={isLatest}
              onPress={() => setWorking(turned(working, 1, isSelectingYear))}
            />
          </View>
          <View style={styles.grid}>
            {CELLS.map((n) => (
              <Data
                key={n}
                itemNum={n}
                date={working}
                isSelectingYear={isSelectingYear}
                handleSelect={(next) => {
                  setWorking(next);
                  // Shows the months of the year just picked. For a picked month it is false
                  // already.
                  setShowsYears(false);
                }}
              />
            ))}
          </View>
          <View style={styles.footer}>
            <FooterButton label="Cancel" onPress={hide} />
            <FooterButton
              label="OK"
              onPress={() => {
                // Without a pick or a turn this is the date that the modal began with, so OK
                // reports it all the same.
                onChange(working);
                hide();
              }}
            />
          </View>
        </View>
      </View>
    </Overlay>
  );
}

interface TurnProps {
  name: 'chevron-left' | 'chevron-right';
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * `disabled` stays within `button`, so that it reaches the `ToolButton` as well as choosing the
 * colour of the icon.
 */
const Turn = ({ name, ...button }: TurnProps) => (
  <ToolButton {...button} style={styles.turn}>
    <Feather name={name} size={20} color={button.disabled ? COLORS.grey : 'white'} />
  </ToolButton>
);

interface DataProps {
  /**
   * From 0 to 11: the month as `Date` counts it, or the place in the page of years.
   */
  itemNum: number;
  /** The working date, from which the cell's own follows. */
  date: Date;
  isSelectingYear: boolean;
  handleSelect: (date: Date) => void;
}

/** A month or a year of the grid. */
export function Data({ itemNum, date, isSelectingYear, handleSelect }: DataProps) {
  // A whole date, not just a month: from 31 January 2024, cell 1 is 29 February 2024. In the year
  // view, cell 7 of a working date in 2024 is 2024 - 6 + 7 = 2025.
  const own = cellDate(date, itemNum, isSelectingYear);
  const part = (of: Date) => (isSelectingYear ? of.getFullYear() : of.getMonth());
  const now = new Date();
  // In the month view `own` has the working year, so comparing the months alone is enough.
  const selected = part(own) === part(date);
  // Judged by the year alone: in 2025 the year cells from 2026 on are closed, while the months of
  // one year are open or closed together.
  const disabled = own.getFullYear() > now.getFullYear();
  return (
    <View style={styles.slot}>
      <Pressable
        accessibilityRole="button"
        aria-selected={selected}
        disabled={disabled}
        onPress={() => handleSelect(own)}
        style={[styles.cell, selected && styles.selected]}
      >
        <View style={part(own) === part(now) && styles.current}>
          <DefaultText size={15} color={disabled ? PALETTE.gray[500] : 'black'}>
            {isSelectingYear ? own.getFullYear() : monthName(own)}
          </DefaultText>
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '80%',
    maxWidth: 400,
    overflow: 'hidden',
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: COLORS.blueDark },
  turn: { width: 52, height: 52 },
  title: { flex: 1, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: SPACE.sm },
  slot: { width: '33.33%', padding: SPACE.xs },
  cell: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 4,
  },
  selected: { borderColor: COLORS.blueDark, backgroundColor: COLORS.screenBg },
  current: { borderBottomWidth: 2, borderBottomColor: COLORS.blueDark },
  footer: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: SPACE.sm,
    paddingBottom: SPACE.sm,
  },
});
