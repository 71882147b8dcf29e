// What the offers of the homes show in a ring of 96 points: scenes of the first screens, from nearer.
import { box, C, frame, light, put } from './kit.mjs';
import { carousel } from './scenes.mjs';
import { concerns, fitness } from './selfCare.mjs';

const T = C.tint;

/** A scene round one of its places, on a ground that fills the corners, too. */
const near =
  (scene, tint, ground, [x, y], size) =>
  () =>
    frame(
      288,
      288,
      [
        box(0, 0, 900, 900, 0, ground),
        put(450 - x * size, 450 - y * size, carousel[scene]().replace(tint, light(ground, 0.35)), {
          size,
        }),
      ],
      [900, 900],
    );

export const offers = {
  fitness1: fitness.running,
  fitness2: fitness.jogging,
  fitness3: fitness.weights,
  diet1: near('carousel-02', T.mint, '#BFE9DC', [450, 490], 1.35),
  diet2: near('carousel-14', T.mint, '#CFE5FF', [470, 420], 1.6),
  diet3: fitness.vegetables,
  physiotherapy1: near('carousel-17', T.yellow, '#FFE3A3', [490, 420], 1.25),
  physiotherapy2: near('carousel-16', T.blue, '#CFE5FF', [450, 610], 1.5),
  physiotherapy3: near('carousel-18', T.mint, '#BFE9DC', [450, 450], 1.2),
  womenWellness1: near('carousel-13', T.coral, '#FFD6CC', [400, 330], 1.4),
  womenWellness2: concerns.postpartum,
  womenWellness3: near('carousel-15', T.lavender, '#DAD3FB', [450, 300], 1.6),
  yoga1: near('carousel-10', T.lavender, '#DAD3FB', [450, 480], 1.35),
  yoga2: near('carousel-22', T.yellow, '#FFE3A3', [450, 330], 1.3),
  yoga3: near('carousel-23', T.lavender, '#BFE9DC', [420, 460], 1.15),
};
