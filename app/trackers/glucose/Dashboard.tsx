/*
 * Puts the newest glucose readings on a card, converted to the chosen unit just before they are
 * shown. The parent owns the unit and the readings; this code only reports presses on the switch
 * and the button. The props it does not name, such as the loading state, pass straight on to the
 * card.
 */
import type { ReactNode } from 'react';
import { ToggleButton } from '../parts/buttons';
import { ReadingsCard } from '../readings/ReadingsCard';
import type { GlucoseReadings } from '../records';
import { shownGlucose, unitName } from './glucose';

interface Props {
  /** In mmol/L. */
  readings?: GlucoseReadings;
  /**
   * Affects the display only; `readings` stay in mmol/L whichever unit is chosen.
   */
  isUnitMmol: boolean;
  lastCheckDate?: string;
  isLoading: boolean;
  failure?: ReactNode;
  toggleUnit: () => void;
  navigateToAddNewReadings: () => void;
}

/** The newest readings in the chosen unit. */
export function Dashboard({
  readings: { before_meal, after_meal, fasting } = {},
  isUnitMmol,
  toggleUnit,
  navigateToAddNewReadings,
  ...card
}: Props) {
  // A reading that is missing stays undefined and is not converted; 0 likewise passes through as
  // 0.
  const shown = (mmol?: number) => mmol && shownGlucose(mmol, isUnitMmol);
  return (
    <ReadingsCard
      {...card}
      readings={[
        { label: 'Before meal', value: shown(before_meal) },
        { label: 'After meal', value: shown(after_meal) },
        { label: 'Fasting', value: shown(fasting) },
      ]}
      unit={unitName(isUnitMmol)}
      unitSwitch={<GlucoseUnits isUnitMmol={isUnitMmol} toggleUnit={toggleUnit} />}
      picture={require('../../images/trackers/checkingSugarLevel.png')}
      buttonText="Add Blood Glucose"
      onPress={navigateToAddNewReadings}
    />
  );
}

/**
 * Shared with the form for new readings, which keeps a unit of its own.
 */
export const GlucoseUnits = ({
  isUnitMmol,
  toggleUnit,
}: Pick<Props, 'isUnitMmol' | 'toggleUnit'>) => (
  <ToggleButton
    isActive={isUnitMmol}
    text1={unitName(true)}
    text2={unitName(false)}
    toggleFunc={toggleUnit}
  />
);
