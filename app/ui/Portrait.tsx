import { useState } from 'react';
import { defaultUserImg } from '../core/config/servers';
import { ServerPicture } from './ServerPicture';

interface Props {
  uri?: string | null;
  /** Stands in for a picture that is missing or fails to load. */
  otherwise?: string | null;
  size: number;
  /** Of the corners. Without it the picture is round. */
  radius?: number;
}

/** The avatar of a person. The usual one where there is no picture. */
export function Portrait({ uri, otherwise, size, radius = size / 2 }: Props) {
  const [failed, setFailed] = useState<string>();
  return (
    <ServerPicture
      uri={(uri !== failed && uri) || otherwise || defaultUserImg}
      onError={() => setFailed(uri ?? undefined)}
      own={require('../images/home/default-user.png')}
      style={{ width: size, height: size, borderRadius: radius }}
    />
  );
}
