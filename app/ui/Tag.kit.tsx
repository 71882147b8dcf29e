/*
 * Shows `Tag`, `Disc`, `DiscButton` and `Ring` with fixed props, in named `Sample` blocks that
 * share one wrapping row style. It takes no props and holds no state, so the literals passed here
 * decide which variants appear.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Sample } from '../kit/Sample';
import { Disc, DiscButton } from './Disc';
import { Ring } from './Ring';
import { Tag } from './Tag';
import { BoldText } from './text';
import { COLORS, PALETTE, SPACE } from './theme';

/**
 * `as const` keeps 'row' and 'wrap' as literal types; widened to string, they would not fit React
 * Native's style types.
 */
const row = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: SPACE.md,
} as const;
const press = () => {};

/**
 * A tag without a hue falls back to slate, so the globe icon is given slate 700 by hand to match:
 * `Tag` colours its text, not its icon. The ring's words are `share * 100` unrounded: 0.35 gives
 * 35%, while 0.55 would print 55.00000000000001%.
 */
export function TagKit() {
  return (
    <>
      <Sample name="Tag, by hue" style={row}>
        <Tag label="Video" />
        <Tag label="Admin" hue="green" />
        <Tag label="Pending" hue="amber" />
        <Tag label="Cancelled" hue="rose" />
        <Tag label="Not started" hue="sky" />
      </Sample>
      <Sample name="Tag, in colours of its own, with an icon" style={row}>
        <Tag label="Requested" color="white" background={COLORS.blueDark} />
        <Tag
          label="English"
          icon={<Ionicons name="globe-outline" size={12} color={PALETTE.slate[700]} />}
        />
      </Sample>
      <Sample name="Disc" style={row}>
        <Disc>
          <Ionicons name="link" size={20} color="white" />
        </Disc>
        <Disc size={64} color={PALETTE.blue[100]}>
          <Ionicons name="notifications-outline" size={28} color={COLORS.blueDark} />
        </Disc>
      </Sample>
      <Sample name="DiscButton: ready, at work" style={row}>
        <DiscButton icon="image" label="Gallery" color={PALETTE.purple[500]} onPress={press} />
        <DiscButton
          icon="medkit"
          label="Prescription"
          color={PALETTE.teal[600]}
          isBusy
          onPress={press}
        />
      </Sample>
      <Sample name="Ring: a part, all" style={row}>
        {[0.35, 1].map((share) => (
          <Ring
            key={share}
            share={share}
            size={80}
            strokeWidth={8}
            color={COLORS.blueDark}
            trackColor={PALETTE.gray[200]}
          >
            <BoldText size={16}>{share * 100}%</BoldText>
          </Ring>
        ))}
      </Sample>
    </>
  );
}
