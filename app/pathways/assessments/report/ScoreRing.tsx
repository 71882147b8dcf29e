import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { COLORS, PALETTE } from '../../../core/config/constants/colors';
import { plainValue } from '../../../ui/charts/summary';
import { BoldText } from '../../../ui/text';
import { FILL } from '../../../ui/theme';

interface Props {
  /** Without it the ring is empty, with a dash in the middle. */
  value?: number;
  maxScore: number;
  size?: number;
  strokeWidth?: number;
  backgroundColor?: string;
  progressColor?: string;
}

const LARGEST = 18;

/** A score as a part of the highest one. */
export function ScoreRing({
  value,
  maxScore,
  size = 100,
  strokeWidth = 30,
  backgroundColor = PALETTE.gray[200],
  progressColor = COLORS.blueDark,
}: Props) {
  const radius = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  const share = maxScore > 0 ? Math.max(0, Math.min(1, (value ?? 0) / maxScore)) : 0;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, fill: 'none' };
  const score = value === undefined ? '–' : plainValue(value);
  const text = `${score} / ${plainValue(maxScore)}`;
  // The words stay inside the ring, whatever the scale and the phone's letters.
  const fitting = (size - 2 * strokeWidth) / (text.length * 0.6);
  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size}>
        <Circle {...ring} stroke={backgroundColor} />
        {/* Its round ends would show even without a length. */}
        {share > 0 && (
          <Circle
            {...ring}
            stroke={progressColor}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            strokeDashoffset={length * (1 - share)}
          />
        )}
      </Svg>
      <View style={[FILL, styles.middle]}>
        <BoldText allowFontScaling={false} size={Math.min(LARGEST, fitting)}>
          {text}
        </BoldText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
