import type { Svg } from 'react-native-svg';

/** A browser draws one point as one pixel unless it is told the size. */
const SHARPNESS = 3;

export const imageOf = (drawing: Svg): Promise<string> =>
  new Promise((resolve) => {
    const { width, height } = drawing.props;
    drawing.toDataURL((data) => resolve(`data:image/png;base64,${data}`), {
      width: Number(width) * SHARPNESS,
      height: Number(height) * SHARPNESS,
    });
  });
