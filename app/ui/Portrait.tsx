import { defaultUserImg } from '../core/config/servers';
import { ServerPicture } from './ServerPicture';

interface Props {
  uri?: string | null;
  size: number;
  /** Of the corners. Without it the picture is round. */
  radius?: number;
}

/** A person. Who has no picture gets the usual one. */
export const Portrait = ({ uri, size, radius = size / 2 }: Props) => (
  <ServerPicture
    uri={uri || defaultUserImg}
    own={require('../images/home/default-user.png')}
    style={{ width: size, height: size, borderRadius: radius }}
  />
);
