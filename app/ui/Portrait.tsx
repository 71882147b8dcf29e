import { defaultUserImg } from '../core/config/servers';
import { ServerPicture } from './ServerPicture';

/** A person, round. Who has no picture gets the usual one. */
export const Portrait = ({ uri, size }: { uri?: string | null; size: number }) => (
  <ServerPicture
    uri={uri || defaultUserImg}
    own={require('../images/home/default-user.png')}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);
