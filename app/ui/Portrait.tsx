import { Picture } from '../core/platform/picture';
import { ServerPicture } from './ServerPicture';

const defaultUser = require('../images/home/default-user.png');

/** A person, round. */
export const Portrait = ({ uri, size }: { uri?: string | null; size: number }) => {
  const round = { width: size, height: size, borderRadius: size / 2 };
  return uri ? (
    <ServerPicture uri={uri} own={defaultUser} style={round} />
  ) : (
    <Picture source={defaultUser} style={round} />
  );
};
