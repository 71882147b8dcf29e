import { plainValue } from '../../../core/numbers';
import { Ring } from '../../../ui/Ring';
import { BoldText } from '../../../ui/text';
import { COLORS, PALETTE } from '../../../ui/theme';

interface Props {
  /** Without it the ring is empty, with a dash in the middle. */
  value?: number;
  /** Without it only the score can be told. */
  maxScore?: number;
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
  const score = value === undefined ? '–' : plainValue(value);
  const text = maxScore == null ? score : `${score} / ${plainValue(maxScore)}`;
  // The words stay inside the ring, whatever the scale and the phone's letters.
  const fitting = (size - 2 * strokeWidth) / (text.length * 0.6);
  return (
    <Ring
      size={size}
      strokeWidth={strokeWidth}
      trackColor={backgroundColor}
      color={progressColor}
      share={maxScore ? (value ?? 0) / maxScore : 0}
    >
      <BoldText allowFontScaling={false} size={Math.min(LARGEST, fitting)}>
        {text}
      </BoldText>
    </Ring>
  );
}
