/*
 * Shows the calories eaten against the daily goal, as a ring with a percentage and as two figures
 * beside it. The ring's percentage comes from percentOf, which starts from the total rounded to
 * two decimals so that it agrees with the figure displayed. Outside the provider edition the goal
 * is also a button that leads to the screen for changing it.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { isProviderEdition } from '../../core/config/bundle';
import { rounded } from '../../core/numbers';
import { Press } from '../../ui/Press';
import { Ring } from '../../ui/Ring';
import { Skeleton } from '../../ui/Skeleton';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { MealCard } from './MealCard';

/** Whole percents of the goal, by the figures on the card. */
export const percentOf = (totalKcals: number, goal: number) =>
  Math.trunc(rounded((Number(totalKcals.toFixed(2)) / goal) * 100, 6));

interface Props {
  /**
   * Undefined means not known: the ring then stays at 0 without a number, and the figure reads
   * "--" unless the day is still loading.
   */
  totalKcals: number | undefined;
  /** The daily goal in kcal. */
  AMR: number;
  /** The day has not arrived yet. */
  isLoading: boolean;
}

/** How much of a day's goal has been eaten. */
export function ProgressBar({ totalKcals, AMR, isLoading }: Props) {
  const navigation = useNavigation();
  const isNarrow = useWindowDimensions().width < 360;
  // With a goal of 2000, a total of 1850.456 becomes 1850.46, then 92.523, then 92. The result is
  // not capped: 2500 gives 125.
  const percent = totalKcals === undefined ? 0 : percentOf(totalKcals, AMR);
  // Exactly 100 is still blue. As the fraction is already cut off, 2018 of 2000 counts as 100 and
  // stays blue, and red begins at 2020. The number in the ring stops at 100, so beyond that the
  // colour and the eaten figure tell of the excess.
  const color = percent > 100 ? 'red' : COLORS.blueDark;
  // On a narrow window the smaller ring leaves more width for the figures.
  const size = isNarrow ? 92 : 110;
  return (
    <MealCard heading="Get a diet plan, Get Fit !  " height={150}>
      <View style={styles.ring}>
        <Ring
          share={percent / 100}
          size={size}
          strokeWidth={8}
          color={color}
          trackColor={percent > 100 ? 'rgba(255, 0, 0, 0.3)' : 'rgba(41, 84, 161, 0.3)'}
        >
          {isLoading && <ActivityIndicator accessibilityLabel="Loading" color={COLORS.blueDark} />}
          {totalKcals !== undefined && (
            <>
              <BoldText size={22} color={color} maxFontSizeMultiplier={1.3}>
                {Math.min(percent, 100)}
              </BoldText>
              <Small poppins color={color} maxFontSizeMultiplier={1.3}>
                %
              </Small>
            </>
          )}
        </Ring>
      </View>
      <View style={styles.line} />
      <View style={styles.figures}>
        <BoldText size={15} color={PALETTE.slate[700]}>
          Calories Eaten
        </BoldText>
        <View style={styles.cells}>
          <View style={styles.cell}>
            <Small poppins color={PALETTE.gray[500]}>
              Eaten
            </Small>
            {isLoading ? (
              <Skeleton style={styles.eatenLoads} />
            ) : (
              <BoldText size={15} color={color}>
                {totalKcals?.toFixed(2) ?? '--'}
              </BoldText>
            )}
          </View>
          <View style={[styles.line, styles.short]} />
          <Press
            {...(!isProviderEdition && {
              accessibilityLabel: `Goal ${AMR}, change it`,
              // Spread in together with its label. In the provider edition the spread value is
              // false, which adds no props, so the goal has no press handler there; the same flag
              // hides the pencil.
              onPress: () => navigation.navigate('MealSplashScreens'),
            })}
            style={styles.cell}
          >
            <Small poppins color={PALETTE.gray[500]}>
              Goal
            </Small>
            <View style={styles.goal}>
              <BoldText size={15} color={COLORS.blueDark}>
                {AMR}
              </BoldText>
              {!isProviderEdition && (
                <MaterialIcons name="edit" size={16} color={PALETTE.gray[500]} />
              )}
            </View>
          </Press>
        </View>
      </View>
    </MealCard>
  );
}

/**
 * The divider between the two figures reuses line, and short comes after it in the style array so
 * that its height of 32 overrides the 100.
 */
const styles = StyleSheet.create({
  ring: { padding: SPACE.md },
  line: { width: 1, height: 100, backgroundColor: PALETTE.gray[200] },
  short: { height: 32 },
  figures: { flex: 1, gap: SPACE.sm, padding: SPACE.md },
  cells: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.md },
  cell: { minHeight: TOUCH, justifyContent: 'center' },
  // As high as the line that takes its place.
  eatenLoads: { width: 48, height: 18, marginVertical: 3 },
  goal: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
});
