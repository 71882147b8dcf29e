import type MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { PALETTE, type TextColor } from '../../ui/theme';
import type { Phase } from './periods';

interface PhaseLook {
  label: string;
  /** White digits on it can be read, and it on white. */
  color: TextColor;
  /** Red and green look alike to many, so that each has a sign, too. */
  icon: ComponentProps<typeof MaterialIcons>['name'];
  /** What is not certain yet has an outline in place of a ground. */
  isOutlined?: boolean;
}

export const PHASES: Record<Phase, PhaseLook> = {
  period: { label: 'Period', color: PALETTE.red[600], icon: 'water-drop' },
  predicted: { label: 'Predicted', color: PALETTE.red[600], icon: 'water-drop', isOutlined: true },
  ovulation: { label: 'Ovulation', color: PALETTE.blue[600], icon: 'local-florist' },
  fertile: { label: 'Fertile', color: PALETTE.green[700], icon: 'eco' },
};

/** The ground or the outline of a phase, and the ink on it. */
export function groundOf(phase: Phase) {
  const { color, isOutlined } = PHASES[phase];
  return isOutlined
    ? { ink: color, ground: { borderWidth: 2, borderStyle: 'dashed', borderColor: color } as const }
    : { ink: 'white', ground: { backgroundColor: color } };
}

export const TODAY = { backgroundColor: PALETTE.yellow[100] };
