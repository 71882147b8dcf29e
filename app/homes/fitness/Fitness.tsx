import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { today } from '../../core/dates/day';
import type { PickedFile } from '../../core/files/filePickers';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { SPACE } from '../../ui/theme';
import { toggleAnimation } from '../../ui/toggleAnimation';
import { useLeftPhoto } from '../../ui/useLeftPhoto';
import { HomeBody } from '../editions/EditionHome';
import { WelcomeHeader } from '../frame/WelcomeHeader';
import { homeTabs } from '../tabs';
import { DietSheet } from './DietSheet';
import { sectionsOf } from './sections';
import { fitnessTexts } from './texts';

/** On a lower window the frame would leave no room for what scrolls beneath it. */
const ROOM_FOR_FRAME = 700;

/** The fitness edition's home, which also tells what a meal holds from its photo. */
export function Fitness() {
  const t = usePageTexts(fitnessTexts);
  const navigation = useNavigation();
  const isFrameStill = useWindowDimensions().height >= ROOM_FOR_FRAME;
  const [isChoosing, setChoosing] = useState(false);
  const sections = useMemo(() => sectionsOf(t, () => setChoosing(true)), [t]);

  const analyse = ({ uri }: PickedFile) => {
    LayoutAnimation.configureNext(toggleAnimation);
    setChoosing(false);
    navigation.navigate('MealAnalysis', {
      imageUri: uri,
      mealType: 'Other',
      dateSelected: today(),
      // Nothing is added to the diary from here.
      skipSave: true,
    });
  };
  useLeftPhoto(analyse);

  return (
    <>
      <WelcomeHeader
        bottomTabs={homeTabs.experts}
        service_id={SERVICE_IDS.FITNESS}
        tagLine={t['chat-tagLine-fitness']}
        noScroll={isFrameStill}
        isBottomSheetOpen={isChoosing ? 0 : -1}
      >
        {isFrameStill ? (
          <ScrollView style={styles.scroll} contentContainerStyle={styles.end}>
            <HomeBody sections={sections} style={styles.body} />
          </ScrollView>
        ) : (
          <HomeBody sections={sections} />
        )}
      </WelcomeHeader>
      <DietSheet isOpen={isChoosing} onClose={() => setChoosing(false)} onPick={analyse} />
    </>
  );
}

const styles = StyleSheet.create({
  // What scrolls away ends below the frame's last card: white on white, the two would run together.
  scroll: { flex: 1, marginTop: SPACE.md },
  // Room for the shadow of the first card.
  body: { paddingTop: SPACE.xs },
  end: { paddingBottom: SPACE.xl },
});
