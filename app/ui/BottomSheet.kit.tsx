/*
 * Opens sheets and dialogs of various heights from a list of buttons, to try them by hand. A
 * button stores its sample and opens it; the list that holds the sample decides whether a sheet or
 * a dialog appears. Both show the same content, whose two buttons close it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet, type SnapPoint } from './BottomSheet';
import { ButtonPair } from './ButtonPair';
import { DefaultHeader } from './DefaultHeader';
import { Dialog } from './Dialog';
import { FormButton } from './FormButton';
import { InputText } from './inputs/InputText';
import { Screen } from './Screen';
import { BoldText, DefaultText } from './text';
import { COLORS, SPACE } from './theme';

/**
 * The name is also the key of its button, so it must be unique across both lists.
 */
interface Sample {
  name: string;
  snapPoints?: SnapPoint[];
  isTall?: boolean;
  /**
   * Leaves the sheet without an onClose, so only Cancel or Save ends it.
   */
  stays?: boolean;
}

/**
 * Heights are given as shares or, as with 160, as a plain number.
 */
const sheets: Sample[] = [
  { name: 'Sheet of a least height', snapPoints: ['30%'] },
  { name: 'Sheet taller than the screen', snapPoints: ['15%'], isTall: true },
  { name: 'Sheet of two heights', snapPoints: ['30%', '70%'], isTall: true },
  { name: 'Sheet that wants an answer', snapPoints: [160], stays: true },
];
const dialogs: Sample[] = [
  { name: 'Dialog' },
  { name: 'Dialog taller than the screen', isTall: true },
];

export function SheetKit() {
  // This first sample is in neither list, so nothing could open before a button is pressed.
  const [sample, setSample] = useState<Sample>({ name: '' });
  // Kept apart from the sample, which stays after closing, so the sheet still has its content and
  // heights.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // A tall sample repeats its sentence 30 times to outgrow the screen.
  const content = (
    <View style={styles.content}>
      <BoldText size={18}>{sample.name}</BoldText>
      <DefaultText size={14}>
        {'Your expert reads this before the next session. '.repeat(sample.isTall ? 30 : 1)}
      </DefaultText>
      <InputText label="Notes" />
      <View style={styles.foot}>
        <ButtonPair
          no={{ label: 'Cancel', onPress: close }}
          yes={{ label: 'Save', onPress: close }}
        />
      </View>
    </View>
  );
  return (
    <>
      <Screen style={styles.screen}>
        <DefaultHeader>
          <BoldText size={18}>Sheets and dialogs</BoldText>
        </DefaultHeader>
        {[...sheets, ...dialogs].map((one) => (
          <FormButton
            key={one.name}
            label={one.name}
            style={styles.wide}
            onPress={() => {
              // Stores the very object from the list. The lookups with includes compare by
              // identity, so a copy would open nothing.
              setSample(one);
              setOpen(true);
            }}
          />
        ))}
      </Screen>
      <BottomSheet
        isOpen={isOpen && sheets.includes(sample)}
        onClose={sample.stays ? undefined : close}
        snapPoints={sample.snapPoints}
      >
        {content}
      </BottomSheet>
      {isOpen && dialogs.includes(sample) && <Dialog onClose={close}>{content}</Dialog>}
    </>
  );
}

/**
 * The content grows and the foot takes the free space above it, so the buttons stay at the bottom
 * of a sheet taller than its text.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  wide: { width: 260 },
  content: { flexGrow: 1, padding: SPACE.lg, gap: SPACE.md },
  foot: { marginTop: 'auto' },
});
