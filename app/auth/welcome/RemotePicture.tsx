/*
 * Lays the server's picture over the built-in one and switches between them with one flag. The
 * hidden picture has to be mounted from the start, since only a mounted image loads and can report
 * it; that report unmounts the built-in one, and nothing sets the flag back.
 */
import { useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { FILL } from '../../ui/theme';

interface Props {
  src: string;
  fallback: ImageSourcePropType;
}

/** Shows the built-in picture until the server's has loaded whole, and for good where it has none. */
export function RemotePicture({ src, fallback }: Props) {
  const [isLoaded, setLoaded] = useState(false);
  return (
    <View style={styles.frame}>
      {!isLoaded && <Image source={fallback} resizeMode="contain" style={styles.picture} />}
      <Image
        source={{ uri: src, cache: 'force-cache' }}
        resizeMode="contain"
        onLoad={() => setLoaded(true)}
        style={[styles.picture, !isLoaded && styles.hidden]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignSelf: 'stretch' },
  picture: { ...FILL, width: '100%', height: '100%' },
  hidden: { opacity: 0 },
});
