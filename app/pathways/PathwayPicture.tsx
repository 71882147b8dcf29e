import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Picture } from '../core/platform/picture';
import { ServerPicture } from '../ui/ServerPicture';
import { FILL } from '../ui/theme';

const own = require('../images/activities.png');

interface Props {
  uri?: string | null;
  /** Its size and shape. */
  style: StyleProp<ViewStyle>;
}

/** The picture of an activity or a pathway; many have none. */
export const PathwayPicture = ({ uri, style }: Props) =>
  uri ? (
    // Another picture starts anew with the own one beneath it.
    <ServerPicture key={uri} uri={uri} own={own} style={style} />
  ) : (
    <View style={[{ overflow: 'hidden' }, style]}>
      <Picture source={own} style={FILL} />
    </View>
  );
