/*
 * Draws the picture of a reaction type in a square and gives its name to screen readers with
 * underscores as spaces.
 */
import { Image } from 'react-native';
import { getReactionImage } from '../../reactionPictures';

export const ReactionImage = ({ type, size = 20 }: { type: string; size?: number }) => (
  <Image
    source={getReactionImage(type)}
    resizeMode="contain"
    accessibilityLabel={type.replaceAll('_', ' ')}
    style={{ width: size, height: size }}
  />
);
