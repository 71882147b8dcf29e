// What the challenges' welcome shows: scenes of the welcome pictures, from the other side.
import { frame, put } from './kit.mjs';
import { carousel } from './scenes.mjs';

const mirrored = (name) => () =>
  frame(900, 900, [put(900, 0, carousel[name](), { flip: true })], [900, 900]);

export const challenge = {
  exercise: mirrored('carousel-04'),
  meditate: mirrored('carousel-10'),
  step: mirrored('carousel-03'),
};
