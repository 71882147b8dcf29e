/*
 * Shows the containers that part or hide content, such as a carousel, tabs and folds, along with a
 * strip of days, all fed with fixed examples. The chosen day is the one state that the gallery
 * itself holds: the strip reports it through `setDay`, and the title of its sample prints it. The
 * panes of the scrolling tabs carry the time at which they were built, which makes late building
 * visible.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Day } from '../core/dates/day';
import { Sample } from '../kit/Sample';
import { Carousel } from './Carousel';
import { DatePicker } from './dates/DatePicker';
import { Fold } from './Fold';
import { PillTabs } from './PillTabs';
import { showSnackbar } from './snackbar';
import { ToolButton } from './ToolButton';
import { TopTabs } from './TopTabs';
import { BoldText, DefaultText } from './text';
import { COLORS } from './theme';

const styles = StyleSheet.create({
  picture: {
    width: '90%',
    height: 140,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

/**
 * Built once, when the module loads. The colour is key and caption at once, so no two may be
 * alike.
 */
const pictures = [COLORS.textWBlueBack, COLORS.blueLight, COLORS.blueDark].map((color) => (
  <View key={color} style={[styles.picture, { backgroundColor: color }]}>
    <BoldText color="white">{color}</BoldText>
  </View>
));

const services = ['Counselling', 'Nutrition', 'Physiotherapy', 'Sleep', 'Diabetes care', 'Yoga'];

/** Says when it was built. */
const Visited = ({ name }: { name: string }) => {
  // The initializer runs at the first render alone, so the time survives later ones. Panes built
  // together show about the same time, and one built on its first visit shows a later one.
  const [time] = useState(() => new Date().toLocaleTimeString());
  return <DefaultText>{`${name}, since ${time}`}</DefaultText>;
};

/**
 * `Screen` is a component, whereas `TopTabs` takes finished elements. It is defined out here to
 * keep its identity: made during a render, it would be a new type each time, and React would mount
 * its content afresh.
 */
const tabs = [
  { key: 0, title: 'Charts', Screen: () => <DefaultText>The charts</DefaultText> },
  { key: 1, title: 'Entries', Screen: () => <DefaultText>The entries</DefaultText> },
];

export function PaneKit() {
  const [day, setDay] = useState<Day>();
  // Choosing a day renders all samples again, with new arrays and elements for the tabs. `Visited`
  // stays the same component, so a mounted pane that keeps its place also keeps its time.
  return (
    <>
      <Sample name="Carousel: two seconds each">
        <Carousel items={pictures} delay={2000} />
      </Sample>
      <Sample name="PillTabs">
        <PillTabs tabs={tabs} />
      </Sample>
      <Sample name="TopTabs: tap or swipe" style={{ height: 140 }}>
        <TopTabs
          tabs={[
            { title: 'Active', pane: <DefaultText>What goes on</DefaultText> },
            { title: 'Closed', pane: <DefaultText>What is over</DefaultText> },
          ]}
        />
      </Sample>
      <Sample
        name="Top tabs: a bar that scrolls, panes built when first seen"
        style={{ height: 140 }}
      >
        <TopTabs
          scrolls
          tabs={services.map((title) => ({ title, pane: <Visited name={title} /> }))}
        />
      </Sample>
      <Sample name="Fold">
        <Fold head={<BoldText size={16}>Step count is 0</BoldText>}>
          <DefaultText>Use the same account here and in the tracker's app.</DefaultText>
          <DefaultText>If that does not help, restart your phone.</DefaultText>
        </Fold>
        <Fold
          startsOpen
          head={<BoldText size={16}>Lunch (420 kcal)</BoldText>}
          aside={
            <ToolButton label="Add" onPress={() => showSnackbar('Added')}>
              <Ionicons name="add-circle" size={30} color={COLORS.blueDark} />
            </ToolButton>
          }
        >
          <DefaultText>Lentil soup, two bowls</DefaultText>
        </Fold>
      </Sample>
      <Sample
        name={`Day strip: ${day ?? 'nothing chosen'}`}
        style={{ padding: 0, paddingVertical: 12 }}
      >
        <DatePicker value={day} onChange={setDay} />
      </Sample>
    </>
  );
}
