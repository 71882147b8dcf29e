/*
 * Sends a photo to be analyzed and shows the outcome over it: the foods found, a hint that none
 * were seen, or a failure with a retry. The query's state alone picks among these, and SeenMeal
 * takes over once there are items. The photo and the meal type come from the route's parameters.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useParams } from '../../core/navigation/useParams';
import { Picture } from '../../core/platform/picture';
import { BottomSheet } from '../../ui/BottomSheet';
import { LoadingFullScreen } from '../../ui/loaders';
import { Notice } from '../../ui/Notice';
import { ToolButton } from '../../ui/ToolButton';
import { FILL, RADIUS, SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';
import { analyzeMeal, mealKeys } from '../api';
import { SeenMeal } from './SeenMeal';

/** What is on a photo of a meal, to be corrected and stored. */
export function MealAnalysis() {
  // A route without a meal type is analyzed as "Other", the same default that SeenMeal takes for
  // its selection.
  const { imageUri, mealType = 'Other' } = useParams<'MealAnalysis'>();
  const goBack = useGoBack();
  const { top } = useSafeAreaInsets();
  // Once: a second answer would replace the portions that the user has just corrected.
  const analysis = useQuery({
    queryKey: mealKeys.analysis(imageUri),
    // The key is built from the photo alone, so another meal type for the same photo finds the
    // answer already cached.
    queryFn: () => analyzeMeal(imageUri, mealType),
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  // isFetching is also true during a refetch, so pressing Retry brings the loading screen back in
  // place of the failure notice.
  const { data, isFetching, refetch } = analysis;
  // An answer with an empty list is a success without food and gets the hint; no data at all means
  // that the analysis failed. The check also narrows data for SeenMeal.
  const hasItems = data !== undefined && data.items.length > 0;

  // The close button stands outside the switch between loading and result, so a slow analysis can
  // be left too.
  return (
    <View style={styles.screen}>
      {isFetching ? (
        <LoadingFullScreen text="Analyzing meal... Please wait" />
      ) : (
        <>
          <Picture source={{ uri: imageUri }} contentFit="cover" style={FILL} />
          {hasItems ? (
            <SeenMeal analysis={data} />
          ) : (
            <BottomSheet isOpen snapPoints={['30%']}>
              {data ? (
                <Notice
                  icon="fast-food-outline"
                  title="Where’s the food?"
                  text="We’re having trouble seeing the meal in this photo. Make sure your food is well-lit and not covered."
                />
              ) : (
                <Notice
                  icon="alert-circle-outline"
                  title="Analysis failed"
                  text="Please try again."
                  action={{ label: 'Retry', onPress: () => void refetch() }}
                />
              )}
            </BottomSheet>
          )}
        </>
      )}
      <ToolButton label="Close" onPress={goBack} style={[styles.close, { top: top + SPACE.md }]}>
        <Ionicons name="close" size={24} color="black" />
      </ToolButton>
    </View>
  );
}

/**
 * The distance from the top is added at render, since it depends on the safe area of the device.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  // Above the sheet's backdrop: it is the only way out.
  close: {
    position: 'absolute',
    right: SPACE.md,
    zIndex: 101,
    borderRadius: RADIUS.pill,
    backgroundColor: 'white',
  },
});
