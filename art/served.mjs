// What the local server holds: portraits, programme tiles, services, and photos that people send.
import { steps } from './activities.mjs';
import { discover } from './discover.mjs';
import { box, C, circle, figure, frame, light, put } from './kit.mjs';
import { offers } from './offers.mjs';
import { pain } from './pain.mjs';
import { photos } from './photos.mjs';
import { carousel, jacket } from './scenes.mjs';

const T = C.tint,
  S = C.skin,
  H = C.hair;

/** Somebody from the shoulders up on a ground of one colour, in a box of 300. */
function portrait({ ground, top, build = 'f', turn = 0, jacketed, ...look }, size) {
  // The hip is at 486 and the elbows at 440, far below the box of 300, so that head and shoulders
  // fill the picture. Spreading undefined adds nothing, so without jacketed the top has neither
  // sleeves nor extra. With it, the sleeves take the jacket's colour and extra is a function that
  // figure can call to draw the jacket. Because jacketed, build and turn are named in the pattern,
  // they stay out of look.
  const who = figure({
    s: 138,
    hip: [150, 486],
    build,
    turn,
    skin: look.skin,
    top: {
      colour: top,
      sleeve: 'long',
      ...(jacketed && { sleeves: jacketed, extra: (on) => jacket(on, jacketed) }),
    },
    nearArm: { mid: [60, 440], to: [60, 560], hand: null },
    farArm: { mid: [240, 440], to: [240, 560], hand: null },
    look,
  });
  // The drawing is always laid out in 300 units and size sets only the outer measure, so at 240
  // one unit comes to 0.8.
  return frame(
    size,
    size,
    [box(0, 0, 300, 300, 0, ground), circle(150, 140, 128, light(ground, 0.45)), who.all],
    [300, 300],
  );
}
/**
 * A welcome picture, seen from nearer. Under the shade of its caption pale and warm grounds turn to
 * mud; strong cool ones turn to dusk.
 */
const tile =
  (name, tint, ground) =>
  (size = 480) =>
    frame(
      size,
      size,
      [
        box(0, 0, 900, 900, 0, ground),
        put(-180, -138, carousel[name]().replace(tint, light(ground, 0.12)), { size: 1.4 }),
      ],
      [900, 900],
    );

/**
 * Each key becomes the last part of a path under people/, so renaming one moves its picture.
 * Entries without build or turn get 'f' and 0 from portrait. The hair colour is left out where the
 * hair is 'buzz', and for 'hijab' it is the colour of the cloth, taken from C and not from H.
 */
const people = {
  maya: {
    ground: T.yellow,
    top: C.coral,
    skin: S[1],
    hair: 'long',
    hairColour: H.blond,
    mouth: 'laugh',
  },
  noah: { ground: T.mint, top: C.blue, build: 'm', skin: S[4], hair: 'buzz', beard: true },
  ines: {
    ground: T.lavender,
    top: C.mint,
    skin: S[2],
    hair: 'bob',
    hairColour: H.brown,
    turn: 0.2,
  },
  tomas: {
    ground: T.blue,
    top: C.yellow,
    build: 'm',
    skin: S[2],
    hair: 'short',
    hairColour: H.black,
    glasses: C.navy,
  },
  amara: {
    ground: T.coral,
    top: C.deep,
    skin: S[3],
    hair: 'bun',
    hairColour: H.black,
    mouth: 'laugh',
  },
  jonas: {
    ground: T.blue,
    top: C.mint,
    build: 'm',
    skin: S[0],
    hair: 'short',
    hairColour: H.auburn,
    beard: true,
  },
  sofia: { ground: T.coral, top: C.white, skin: S[0], hair: 'long', hairColour: H.auburn },
  hana: { ground: T.mint, top: C.lavender, skin: S[1], hair: 'bob', hairColour: H.black },
  luca: {
    ground: T.yellow,
    top: C.deep,
    build: 'm',
    skin: S[1],
    hair: 'short',
    hairColour: H.brown,
  },
  fatima: { ground: T.blue, top: C.mint, skin: S[2], hair: 'hijab', hairColour: C.deep },
  oliver: {
    ground: T.lavender,
    top: C.coral,
    build: 'm',
    skin: S[0],
    hair: 'short',
    hairColour: H.grey,
    glasses: C.navy,
  },
  priya: {
    ground: T.yellow,
    top: C.mint,
    skin: S[3],
    hair: 'long',
    hairColour: H.black,
    mouth: 'laugh',
  },
  samuel: { ground: T.coral, top: C.yellow, build: 'm', skin: S[4], hair: 'buzz', mouth: 'laugh' },
  elif: {
    ground: T.mint,
    top: C.navy,
    skin: S[1],
    hair: 'short',
    hairColour: H.auburn,
    glasses: C.coral,
  },
  clara: { ground: T.mint, top: C.yellow, skin: S[0], hair: 'bob', hairColour: H.blond },
  mateo: {
    ground: T.lavender,
    top: C.mint,
    build: 'm',
    skin: S[2],
    hair: 'short',
    hairColour: H.black,
    beard: true,
  },
  aisha: { ground: T.yellow, top: C.lavender, skin: S[2], hair: 'hijab', hairColour: C.coral },
  henrik: {
    ground: T.mint,
    top: C.navy,
    build: 'm',
    skin: S[0],
    hair: 'short',
    hairColour: H.blond,
  },
  mei: { ground: T.coral, top: C.mint, skin: S[1], hair: 'long', hairColour: H.black },
  grace: {
    ground: T.blue,
    top: C.yellow,
    skin: S[4],
    hair: 'bun',
    hairColour: H.black,
    mouth: 'laugh',
  },
  rafael: {
    ground: T.yellow,
    top: C.blue,
    build: 'm',
    skin: S[3],
    hair: 'short',
    hairColour: H.brown,
  },
  maximiliane: {
    ground: T.lavender,
    top: C.deep,
    skin: S[0],
    hair: 'bob',
    hairColour: H.grey,
    glasses: C.navy,
  },
  thomas: {
    ground: T.coral,
    top: C.mint,
    build: 'm',
    skin: S[0],
    hair: 'short',
    hairColour: H.auburn,
  },
  lena: { ground: T.blue, top: C.coral, skin: S[0], hair: 'bun', hairColour: H.blond },
};
/**
 * The place in the list makes the name: the first becomes plan/therapist1. Add new ones at the
 * end, since one put in earlier would shift the pictures of those after it to other paths.
 */
const therapists = [
  {
    ground: T.mint,
    top: C.lavender,
    skin: S[0],
    hair: 'bun',
    hairColour: H.auburn,
    glasses: C.navy,
  },
  {
    ground: T.yellow,
    top: C.deep,
    build: 'm',
    skin: S[3],
    hair: 'short',
    hairColour: H.grey,
    beard: true,
  },
  { ground: T.coral, top: C.blue, skin: S[2], hair: 'hijab', hairColour: C.royal, mouth: 'laugh' },
];
/**
 * Numbered by place like the therapists. Each pairs a white top with a jacketed colour, which
 * makes portrait draw a jacket over it.
 */
const coaches = [
  {
    ground: T.blue,
    top: C.white,
    jacketed: C.deep,
    skin: S[4],
    hair: 'bob',
    hairColour: H.black,
    mouth: 'laugh',
  },
  {
    ground: T.lavender,
    top: C.white,
    jacketed: C.coral,
    skin: S[1],
    hair: 'long',
    hairColour: H.brown,
    glasses: C.navy,
  },
  {
    ground: T.mint,
    top: C.white,
    jacketed: C.navy,
    build: 'm',
    skin: S[0],
    hair: 'short',
    hairColour: H.auburn,
    beard: true,
  },
];
/**
 * Gives pairs of path and function, ready for Object.fromEntries. Nothing is drawn until the
 * function is called.
 */
const drawn = (folder, looks) =>
  Object.entries(looks).map(([name, look]) => [`${folder}/${name}`, () => portrait(look, 240)]);

/**
 * Each entry is a function that still takes a size. The scene is looked up when that function
 * runs, so a wrong name fails then and not on loading. The tint must stand in the scene exactly as
 * written here, and its first occurrence alone is replaced. At 1.4 and -180 the tile shows the
 * scene from about 129 to 771 across.
 */
const tiles = {
  therapy: tile('carousel3', T.mint, '#12C2A4'),
  diabetes: tile('carousel-02', T.mint, '#3B8DFF'),
  fitness: tile('carousel-04', T.coral, '#F4558C'),
  yoga: tile('carousel-22', T.yellow, '#8C6CFF'),
  challenge: tile('carousel-05', T.yellow, '#12B0DE'),
};

/** A work sheet that an expert sends; printed to PDF. */
export const eveningNotes = `<style>@page{size:A5;margin:14mm}body{font:13px/1.5 system-ui,sans-serif;color:#23406e}
h1{margin:0;font-size:24px}p{margin:4px 0 18px;color:#5b6b85}h2{margin:18px 0 0;font-size:14px}hr{margin:26px 0 0;border:0;border-top:1px solid #b9cbe8}</style>
<h1>Notes of the evening</h1><p>Five minutes, an hour before you go to bed. Then close the sheet.</p>
<h2>What went well today?</h2><hr><hr><hr><h2>What is still on my mind?</h2><hr><hr><hr>
<h2>What of it can wait until tomorrow?</h2><hr><hr><h2>How do I want to feel when I lie down?</h2><hr><hr>`;

/**
 * Maps each path to the function that draws it. When two entries share a path the later one wins
 * without notice, which matters under plan/, where therapists, coaches and offers meet, and under
 * images/, where a photo named like a step would be replaced. The keys of discover get no prefix,
 * so they must already be whole paths. The wrappers around the tiles drop whatever a caller
 * passes, which holds the sizes at 480 and 32.
 */
export const served = Object.fromEntries([
  ...drawn('people', people),
  ...drawn('plan', Object.fromEntries(therapists.map((look, i) => [`therapist${i + 1}`, look]))),
  ...drawn('plan', Object.fromEntries(coaches.map((look, i) => [`coach${i + 1}`, look]))),
  ...Object.entries(offers).map(([name, draw]) => [`plan/${name}`, draw]),
  ...Object.entries(pain).map(([name, draw]) => [`pain/${name}`, draw]),
  ...Object.entries(discover),
  ...Object.entries(photos).map(([name, draw]) => [`images/${name}`, draw]),
  ...Object.entries(steps).map(([name, draw]) => [`images/step-${name}`, draw]),
  // The small ones show until the others have loaded.
  ...Object.entries(tiles).flatMap(([name, draw]) => [
    [`tiles/${name}`, () => draw()],
    [`tiles/${name}-small`, () => draw(32)],
  ]),
]);
