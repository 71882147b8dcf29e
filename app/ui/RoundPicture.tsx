import { Picture } from '../core/platform/picture';
import { PALETTE } from './theme';

/** Of a team or a group; a person is a `Portrait`. What has no picture keeps an empty disc. */
export const RoundPicture = ({ uri, size }: { uri?: string | null; size: number }) => (
  <Picture
    source={{ uri: uri ?? '' }}
    contentFit="cover"
    style={{
      width: size,
      height: size,
      borderRadius: size / 2,
      backgroundColor: PALETTE.gray[200],
    }}
  />
);
