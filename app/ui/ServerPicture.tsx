import { type ComponentProps, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '../core/platform/picture';
import { FILL } from './theme';

type Source = ComponentProps<typeof Picture>['source'];
interface Props {
  /** The address of the server's picture. */
  uri: string;
  /** The app's own picture: it stands until the server's has loaded, and for good where that fails. */
  own: Source;
  fit?: 'cover' | 'contain';
  position?: ComponentProps<typeof Picture>['contentPosition'];
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function ServerPicture({ uri, own, fit = 'cover', position, onError, style }: Props) {
  const [isLoaded, setLoaded] = useState(false);
  const look = { contentFit: fit, contentPosition: position };
  return (
    <View style={[styles.frame, style]}>
      {!isLoaded && <Picture source={own} {...look} style={FILL} />}
      <Picture
        source={{ uri }}
        {...look}
        onLoad={() => setLoaded(true)}
        onError={onError}
        style={[FILL, !isLoaded && styles.hidden]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  hidden: { opacity: 0 },
});
