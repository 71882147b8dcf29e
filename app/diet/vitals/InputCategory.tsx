/*
 * Lets one body value be typed or slid, in any of its units, while the parent keeps it as a whole
 * number in the stored unit. Typed text goes through `readText`, and what is shown comes back
 * through `textOf`. Two short-lived states, the raw text and the exact position, cover the stored
 * value while the user is busy, and `settle` clears both.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { Slider } from '../../ui/inputs/Slider';
import { showSnackbar } from '../../ui/snackbar';
import { DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SHADOW, SPACE, TOUCH, TYPED } from '../../ui/theme';
import { UnitToggle } from './UnitToggle';
import { type Mode, type Range, readText, textOf } from './units';

interface Props {
  category: 'Weight' | 'Height' | 'Age';
  modes: Mode[];
  range: Range;
  /** In the stored unit, whole. */
  value: number;
  onChange: (value: number) => void;
}

/** A number of the body, typed in either unit or found on the slider. */
export function InputCategory({ category, modes, range, value, onChange }: Props) {
  const [chosen, setChosen] = useState(0);
  // Both only while the user is at it. Otherwise all follows the stored value.
  const [typed, setTyped] = useState<string>();
  // In the stored unit too, but with its fraction: 150 pounds are held as about 67.55 while 67 is
  // stored. Without it the slider's label would fall back to 148 during typing.
  const [held, setHeld] = useState<number>();
  const mode = modes[chosen];
  if (!mode) return null;
  const position = held ?? value;
  const text = typed ?? textOf(position, mode);

  const settle = () => {
    setTyped(undefined);
    setHeld(undefined);
  };
  // A refused text is not put into `typed`, so the controlled box goes on showing what it showed
  // before.
  const type = (next: string) => {
    const read = readText(next, mode, range);
    if ('value' in read) {
      setTyped(next);
      // The slider waits for the inches.
      setHeld(mode.read && read.value === 0 ? position : read.value);
      // Cuts rather than rounds, so a typed 64.9 kg is stored as 64, and the box shows 64 once it
      // is left.
      onChange(Math.trunc(read.value));
      return;
    }
    if (read.isTooMuch) showSnackbar(`Please Enter Valid ${category}`);
    // Comes with a feet and inches text that is too tall, such as 9'11. Box and slider go to the
    // minimum, but `onChange` is not called, so the stored value stays and returns on blur.
    if (read.resets) {
      setTyped(undefined);
      setHeld(range.min);
    }
  };

  return (
    <View style={styles.input}>
      <View style={styles.line}>
        <TextInput
          accessibilityLabel={`${category} in ${mode.name}`}
          autoCorrect={false}
          selectTextOnFocus
          value={text}
          onChangeText={type}
          onBlur={settle}
          style={styles.box}
        />
        <DefaultText size={14} color={PALETTE.gray[600]}>
          {mode.unit}
        </DefaultText>
      </View>
      <Slider
        label={category}
        {...range}
        value={position}
        text={`${textOf(position, mode)} ${mode.unit}`}
        onHold={(next) => {
          // The typed text would otherwise win over the position, and the box would not follow the
          // thumb.
          setTyped(undefined);
          setHeld(next);
        }}
        onChange={(next) => {
          settle();
          onChange(Math.trunc(next));
        }}
      />
      {modes.length > 1 && (
        <UnitToggle
          isOn={chosen}
          modes={modes.map(({ name }) => name)}
          changeMode={(index) => {
            // Text typed in the former unit must go first, or a 150 meant as pounds would stand
            // there as kilograms.
            settle();
            setChosen(index);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  input: { gap: SPACE.sm },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: SPACE.sm },
  box: {
    ...TYPED,
    width: 84,
    minHeight: TOUCH,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.md,
    fontSize: 17,
    textAlign: 'center',
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
});
