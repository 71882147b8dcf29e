import { Dimensions } from 'react-native';
import { SPACE } from '../../../ui/theme';

// Read once: the bubbles of a long list must not ask for it again and again. A browser window may be
// much wider than a phone.
const width = Math.min(Dimensions.get('window').width, 480);

export const BUBBLE_WIDTH = width * 0.75;
/** Side of the square that shows a picture or a file. */
export const TILE = Math.min(Math.max(230, width * 0.6), BUBBLE_WIDTH - 2 * SPACE.md);
