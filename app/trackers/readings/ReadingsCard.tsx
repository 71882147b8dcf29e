/*
 * Shows a tracker's newest readings beside a picture, with the date of the last check above and a
 * button below. It keeps no state: the caller passes in figures, loading flag and any failure, and
 * gets the button's press back. While loading, the labels stay and placeholders stand where the
 * figures will be. A reading without a value shows dashes and no unit, and a screen reader hears
 * "none" for it.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { FormButton } from '../../ui/FormButton';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { Card } from '../parts/Card';
import { SkeletonLoader } from '../parts/info';
import { LastCheckRow } from '../parts/LastCheckRow';

export interface Reading {
  /**
   * Also the key of its row, so no two readings of a card may share a label.
   */
  label: string;
  /** Missing when nothing was measured. */
  value?: number;
}

interface Props {
  readings: readonly Reading[];
  /**
   * Follows each figure after a space: 5.4 with mmol/L gives "5.4 mmol/L".
   */
  unit: string;
  lastCheckDate?: string;
  isLoading: boolean;
  picture: ImageSourcePropType;
  /** Beside the date of the last check. */
  unitSwitch?: ReactNode;
  /** Below the readings, when they could not be loaded. */
  failure?: ReactNode;
  buttonText: string;
  onPress: () => void;
}

/** The newest readings of a tracker, and the way to add others. */
export const ReadingsCard = ({
  readings,
  unit,
  lastCheckDate,
  isLoading,
  picture,
  unitSwitch,
  failure,
  buttonText,
  onPress,
}: Props) => (
  <Card style={styles.card}>
    <LastCheckRow date={lastCheckDate} showSkeletonLoader={isLoading}>
      {unitSwitch}
    </LastCheckRow>
    <View style={styles.middle}>
      <View style={styles.readings}>
        {readings.map(({ label, value }) => (
          <View
            key={label}
            accessible
            accessibilityLabel={`${label}: ${value ? `${value} ${unit}` : 'none'}`}
          >
            <Small poppins color={PALETTE.gray[500]}>
              {label}
            </Small>
            {isLoading ? (
              <SkeletonLoader customStyles={styles.loading} />
            ) : (
              <BoldText size={24} color={COLORS.blueDark}>
                {value || '--'}
                {value ? (
                  <Small poppins color={COLORS.blueDark}>
                    {` ${unit}`}
                  </Small>
                ) : null}
              </BoldText>
            )}
          </View>
        ))}
      </View>
      <Image source={picture} resizeMode="contain" style={styles.picture} />
    </View>
    {failure}
    <FormButton label={buttonText} onPress={onPress} />
  </Card>
);

/**
 * The picture takes 44% of the row until that reaches 160, at a row about 364 wide; the readings
 * get the rest.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.lg },
  middle: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  readings: { flex: 1, gap: SPACE.md },
  // As high as the line that takes its place.
  loading: { width: 100, height: 20, marginVertical: 8 },
  picture: { width: '44%', maxWidth: 160, height: 180 },
});
