/*
 * Ties each reaction type to its bundled picture; the keys of that one table also give the list of
 * types on offer.
 */
import type { ImageSourcePropType } from 'react-native';

const pictures: Record<string, ImageSourcePropType> = {
  thumbs_up: require('../assets/reactions/thumbs_up.png'),
  heart: require('../assets/reactions/heart.png'),
  tears_of_joy: require('../assets/reactions/tears_of_joy.png'),
  laugh: require('../assets/reactions/laugh.png'),
  surprise: require('../assets/reactions/surprise.png'),
  cry: require('../assets/reactions/cry.png'),
  angry: require('../assets/reactions/angry.png'),
};

/** In the order in which they are offered. */
export const MESSAGE_REACTION_TYPES = Object.keys(pictures);

/**
 * An unknown type gives undefined, so callers need to handle a missing picture.
 */
export const getReactionImage = (type: string): ImageSourcePropType | undefined => pictures[type];
