/*
 * Draws a fixed vector picture in a 400 by 400 coordinate space, which the `viewBox` stretches to
 * whatever `size` the caller gives. Later shapes cover earlier ones, so the order of the elements
 * is the depth: pale ground, gears, shadow, handle, box and, on top of its plate, the face.
 */
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { COLORS } from './theme';

/**
 * Degrees, 45 apart so that eight teeth close the circle. Each angle is also the React key, so
 * none may occur twice.
 */
const teeth = [0, 45, 90, 135, 180, 225, 270, 315];

/**
 * Everything is drawn round the origin, because `rotate` without a centre turns about it; the
 * group then moves and scales the whole. A tooth reaches from 34 to 64 units out and the disc
 * covers it up to 48, so 16 units stand out, or 14.4 at a size of 0.9. The hub only looks like a
 * hole: its fill has to match the ground behind the gears.
 */
const Gear = ({ x, y, size, color }: { x: number; y: number; size: number; color: string }) => (
  <G transform={`translate(${x} ${y}) scale(${size})`}>
    {teeth.map((turn) => (
      <Rect
        key={turn}
        x={-13}
        y={-64}
        width={26}
        height={30}
        rx={7}
        fill={color}
        transform={`rotate(${turn})`}
      />
    ))}
    <Circle r={48} fill={color} />
    <Circle r={19} fill="#E1EFFF" />
  </G>
);

/**
 * The group's stroke and missing fill serve the eyes and mouth, three strokes in one path; the
 * cheeks have to undo both. At (200, 280) the cheeks span 140 to 260 across, within the plate's
 * 100 to 300.
 */
const Face = ({ x, y }: { x: number; y: number }) => (
  <G
    transform={`translate(${x} ${y})`}
    fill="none"
    stroke="#0B2F66"
    strokeWidth={6}
    strokeLinecap="round"
  >
    <Path d="M-34 -6Q-23 6 -12 -6M12 -6Q23 6 34 -6M-10 16Q0 24 10 16" />
    <Ellipse cx={-48} cy={14} rx={12} ry={8} fill="#FFC2B8" stroke="none" />
    <Ellipse cx={48} cy={14} rx={12} ry={8} fill="#FFC2B8" stroke="none" />
  </G>
);

/** A toolbox at rest beside its gears. */
export const MaintenancePicture = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 400 400">
    <Path
      d="M196 36C290 34 362 104 366 196C370 288 312 368 210 370C108 372 42 300 40 204C38 108 102 38 196 36Z"
      fill="#E1EFFF"
    />
    <Gear x={152} y={118} size={0.9} color="#FFC95C" />
    <Gear x={246} y={104} size={0.62} color="#77D3B4" />
    <Ellipse cx={200} cy={328} rx={140} ry={12} fill="#C3D7F4" />
    <Path
      d="M160 204V188Q160 172 176 172H224Q240 172 240 188V204"
      fill="none"
      stroke="#0B2F66"
      strokeWidth={12}
      strokeLinecap="round"
    />
    <Rect x={88} y={200} width={224} height={126} rx={18} fill={COLORS.blueDark} />
    <Rect x={88} y={200} width={224} height={40} rx={18} fill={COLORS.blueLight} />
    <Rect x={88} y={224} width={224} height={16} fill={COLORS.blueLight} />
    <Rect x={100} y={252} width={200} height={62} rx={12} fill="#F4F9FF" />
    <Rect x={128} y={230} width={20} height={22} rx={5} fill="#FFC95C" />
    <Rect x={252} y={230} width={20} height={22} rx={5} fill="#FFC95C" />
    <Face x={200} y={280} />
    <G fill="#FF8E7F">
      <Path d="M330 170Q333 183 346 186Q333 189 330 202Q327 189 314 186Q327 183 330 170Z" />
    </G>
    <Path d="M74 156Q76 165 85 167Q76 169 74 178Q72 169 63 167Q72 165 74 156Z" fill="#77D3B4" />
  </Svg>
);
