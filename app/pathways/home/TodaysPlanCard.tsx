/*
 * Fills the common lead card with an icon and texts for an empty plan. It keeps no state.
 */
import { Lucide } from '../../icons/lucide';
import { LeadCard } from '../../ui/LeadCard';
import { PALETTE } from '../../ui/theme';
import type { PathwayTexts } from '../texts';

interface Props {
  onPress: () => void;
  darkMode: boolean;
  /**
   * Handed down by the parent, which has looked the texts up already.
   */
  translation: PathwayTexts;
}

/** For a day without activities: the way to the user's pathway. */
export const TodaysPlanCard = ({ onPress, darkMode, translation: t }: Props) => (
  <LeadCard
    icon={<Lucide name="route" size={26} color="white" />}
    tileColor={PALETTE.orange[500]}
    title={t['today-plan']}
    text={t['complete-daily-wellness-activities']}
    onPress={onPress}
    darkMode={darkMode}
  />
);
