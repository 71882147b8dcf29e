import type MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { type Hue, PALETTE } from '../../ui/theme';
import type { Phase } from './periods';

interface PhaseLook {
  label: string;
  hue: Hue;
  /** Red and green look alike to many, so that each has a sign, too. */
  icon: ComponentProps<typeof MaterialIcons>['name'];
  /** What is not certain yet has an outline in place of a ground. */
  isOutlined?: boolean;
}

export const PHASES: Record<Phase, PhaseLook> = {
  period: { label: 'Period', hue: 'red', icon: 'water-drop' },
  predicted: { label: 'Predicted', hue: 'red', icon: 'water-drop', isOutlined: true },
  ovulation: { label: 'Ovulation', hue: 'blue', icon: 'local-florist' },
  fertile: { label: 'Fertile', hue: 'green', icon: 'eco' },
};

/** The ground or the outline of a phase, and the ink on it. */
export function groundOf(phase: Phase) {
  const { hue, isOutlined } = PHASES[phase];
  const color = PALETTE[hue][500];
  return isOutlined
    ? { ink: color, ground: { borderWidth: 2, borderStyle: 'dashed', borderColor: color } as const }
    : { ink: 'white', ground: { backgroundColor: color } };
}

export const TODAY = { backgroundColor: PALETTE.yellow[100] };
