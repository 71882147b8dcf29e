/*
 * Dresses a `LeadCard` as a link, with a white icon on a coloured tile and an arrow at the end.
 */
import { Lucide, type LucideName } from '../../icons/lucide';
import { Disc } from '../../ui/Disc';
import { LeadCard } from '../../ui/LeadCard';
import { type Hue, PALETTE } from '../../ui/theme';

interface Props {
  icon: LucideName;
  title: string;
  subtitle: string;
  /**
   * A row of the palette, not one colour: the tile takes shade 500, the arrow 700 and the ground
   * behind it 100.
   */
  themeColor: Hue;
  handleClick: () => void;
}

/** A row that leads to a collection of pages. */
export const ResourcesTab = ({ icon, title, subtitle, themeColor, handleClick }: Props) => (
  <LeadCard
    icon={<Lucide name={icon} size={24} color="white" />}
    tileColor={PALETTE[themeColor][500]}
    title={title}
    text={subtitle}
    end={
      <Disc size={34} color={PALETTE[themeColor][100]} style={{ borderRadius: 10 }}>
        <Lucide name="arrow-right" size={18} color={PALETTE[themeColor][700]} />
      </Disc>
    }
    onPress={handleClick}
  />
);
