import type { Svg } from 'react-native-svg';

/** What an `Svg` shows, as an image data URL in the screen's own sharpness. */
export const imageOf = (drawing: Svg): Promise<string> =>
  // Given a size, Android would cut the picture there rather than scale it.
  new Promise((resolve) =>
    drawing.toDataURL((data) => resolve(`data:image/png;base64,${data.replace(/\s/g, '')}`)),
  );
