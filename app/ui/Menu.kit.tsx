/*
 * Shows the popup menus of the app in their different forms, each in a `Sample`, to be tried by
 * hand. The `ChoicePop` samples go through `Periods`, which keeps a choice of its own for each, so
 * choosing in one leaves the others alone.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from '../kit/Sample';
import { FormButton } from './FormButton';
import { InfoPop } from './InfoPop';
import { Menu, MenuOption } from './Menu';
import { ChoicePop } from './MenuPop';
import { BoldText } from './text';

const periods = ['Week', 'Month', 'Year'];
/**
 * The index starts at 0, so the names run from "Service 1" to "Service 12".
 */
const services = Array.from({ length: 12 }, (_, index) => `Service ${index + 1}`);

/**
 * `ChoicePop` keeps no choice itself, so this holds it and passes it back. `long` lengthens only
 * the label: choosing "Service 3 with a name too long for its line" still stores "Service 3", and
 * the match by value holds.
 */
function Periods({ options, long }: { options: string[]; long?: boolean }) {
  // The first option is chosen at the start, and later changes of `options` don't reset it.
  // Without options nothing matches, and `ChoicePop` shows its placeholder.
  const [selected, setSelected] = useState(options[0] ?? '');
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 12 }}>
      <BoldText size={16}>Show</BoldText>
      <ChoicePop
        options={options.map((value) => ({
          label: long ? `${value} with a name too long for its line` : value,
          value,
        }))}
        value={selected}
        onChange={setSelected}
      />
    </View>
  );
}

export function MenuKit() {
  // The options of the two plain menus have no `onSelect`, so choosing one just closes the menu.
  // The empty view of 330 pushes the last sample down, to leave its menu little room below.
  return (
    <>
      <Sample name="ChoicePop">
        <Periods options={periods} />
      </Sample>
      <Sample name="ChoicePop with a long name and twelve options">
        <Periods options={services} long />
      </Sample>
      <Sample name="InfoPop">
        <InfoPop
          label="About calmness"
          text="How calm you felt, from your own answers. It rises and falls for everybody; what counts is where it goes over weeks."
        >
          <BoldText size={16}>Calmness</BoldText>
        </InfoPop>
      </Sample>
      <Sample name="Menu">
        <Menu trigger={({ open }) => <FormButton label="More" onPress={open} />}>
          <MenuOption>Edit</MenuOption>
          <MenuOption>Share</MenuOption>
          <MenuOption disabled>Delete</MenuOption>
        </Menu>
      </Sample>
      <Sample name="Menu: as wide as its trigger">
        <Menu
          matchWidth
          trigger={({ open }) => (
            <FormButton label="Open" onPress={open} style={{ width: '97%' }} />
          )}
        >
          <MenuOption>Morning</MenuOption>
          <MenuOption>Evening</MenuOption>
        </Menu>
      </Sample>
      <View style={{ height: 330 }} />
      <Sample name="ChoicePop: near the foot of the screen it opens upwards">
        <Periods options={services} />
      </Sample>
    </>
  );
}
