import type { Svg } from 'react-native-svg';
import { orNothing } from '../flow/within';

const PATIENCE_MS = 5000;

/** What an `Svg` shows, as an image data URL in the screen's own sharpness. */
export async function imageOf(drawing: Svg): Promise<string> {
  // Given a size, Android would cut the picture there rather than scale it. An iPhone that cannot draw it
  // answers with nothing, or not at all.
  const answer = new Promise<string | undefined>((resolve) => drawing.toDataURL(resolve));
  const data = await orNothing(PATIENCE_MS, answer);
  if (!data) throw new Error('Your phone could not read the drawing. Please try again.');
  return `data:image/png;base64,${data.replace(/\s/g, '')}`;
}
