/*
 * Renders the icons of the collection and inspects the native tree that comes out: the box, the
 * effect of a colour and the default paints. The tests for size and colour walk through the
 * exports, so a new icon is covered as soon as it is exported. It then needs an entry in `SIZES`
 * unless its width is 33, and one in `FIXED` if it ignores the colour.
 */
import { render } from '@testing-library/react-native';
import type { ComponentType, ReactElement } from 'react';
import { GoogleIconSVG } from './google';
import type { IconParams } from './icon';
import * as Icons from './index';

/**
 * `GrowSvgCode` is a list of SVG texts, not a component, and would break the loops that render
 * each entry.
 */
const { GrowSvgCode: _, ...collection } = Icons;
const icons: Record<string, ComponentType<IconParams>> = collection;

/**
 * As text, two drawings can be compared whole and a single paint can be searched for.
 */
const drawn = async (element: ReactElement) => JSON.stringify((await render(element)).toJSON());

async function boxOf(element: ReactElement) {
  const { bbWidth, bbHeight } = JSON.parse(await drawn(element)).props;
  return [bbWidth, bbHeight];
}

/** A colour as it stands in the drawing. */
const paint = (hex: string) => `"payload":${Number.parseInt(`ff${hex.slice(1)}`, 16)}`;

/**
 * The space at the end of the first part matters: without it the two names at the join would
 * become one.
 */
const FIXED =
  'ProfileMan SelfCare FriendsMan ThreeDots Sessions Journal MessageIcon Community Assesments ' +
  'Support CoachAreas DepressedMan Brain GoogleCalendar ZevanorIcon ZevanorNewIcon';

/**
 * The keys are default widths. Names may be parted by any white space, but a text must not begin
 * or end with it, since the empty name from the split would stay in the map and fail the last
 * check.
 */
const SIZES = {
  20: `HomeIcon ChatIcon ProfileIcon CircleIcon MentalVeredeRcon UterusIcon MentalIcon NutritionIcon
    PregnantIcon MedicalIcon FertilityIcon MenopauseIcon YogaIcon ZevanorIcon ZevanorNewIcon
    GoogleCalendar BsMoonStars HiMiniMagnifyingGlass BiLoaderCircle`,
  25: 'LiaWeightSolid ProfileMan SelfCare FriendsMan ThreeDots Sessions Journal MessageIcon Community Assesments Support CoachAreas Brain DepressedMan',
  50: `BookIcon Diary FoodLog WaterJar ExerciseGirl SkinHair WeightLoss PMS Meditation Gratitude
    MusicPlayer Yoga DogWalk SleepFace HeartRate CholesterolFood Top Smoke Addiction QuitSmoke Energy
    Hairloss Pain BMIIcon PimpleSkin HealthCare YogaToneUp YogaFlexibility`,
  60: 'Beach Mood BMI',
  80: `GlucoseIcon WeightLiftIcon BpIcon CaloriesIcon AdvancedIcon KnowDiabetesIcon EditDietPlanIcon
    CreateDietPlanIcon VideoIcon QandAIcon`,
};

test('every icon has its own size, and all others are glyphs of 33', async () => {
  const sizes = new Map(
    Object.entries(SIZES).flatMap(([size, names]) =>
      names.split(/\s+/).map((name) => [name, Number(size)] as const),
    ),
  );
  for (const [name, Icon] of Object.entries(icons)) {
    const [width] = await boxOf(<Icon />);
    // The name is compared along with the width so that a failure tells which icon it was.
    expect([name, width]).toEqual([name, sizes.get(name) ?? 33]);
    sizes.delete(name);
  }
  // Found names were struck out, so what is left stands in the table but is not exported.
  expect([...sizes.keys()]).toEqual([]);
});

const { HomeIcon, LiaWeightSolid, ProfileMan, Energy } = Icons;
const square = { width: 60, height: 60 };

// A given size sets the width, and the height follows by the icon's ratio: 42 is 0.84 of 50. On
// the sign-in logo the width of 40 replaces only the width that came from the size, so the height
// stays 30.
test.each([
  ['the size', <HomeIcon key="" size={30} />, 30, 30],
  ['the size before the style', <HomeIcon key="" size={30} style={square} />, 30, 30],
  ['the style without a size', <Energy key="" style={[{ margin: 4 }, square]} />, 60, 60],
  ['the flat grid of the scale', <LiaWeightSolid key="" size={50} />, 50, 42],
  ['the one size of the portrait', <ProfileMan key="" size={40} style={square} />, 25, 25],
  ["a caller's width on the sign-in logo", <GoogleIconSVG key="" size={30} width={40} />, 40, 30],
])('the box follows %s', async (_name, element, width, height) => {
  expect(await boxOf(element)).toEqual([width, height]);
});

test('a colour changes every icon but those of fixed colours', async () => {
  const unmoved = [];
  for (const [name, Icon] of Object.entries(icons)) {
    // Equal drawings mean that the colour reached no paint.
    if ((await drawn(<Icon color="#123456" />)) === (await drawn(<Icon />))) unmoved.push(name);
  }
  expect(unmoved.sort()).toEqual(FIXED.split(' ').sort());
});

test('without a colour an icon takes its own, else black fills and no strokes', async () => {
  const { PiFireBold, HeartRate } = Icons;
  expect(await drawn(<PiFireBold />)).toContain(paint('#00B2FF'));
  expect(await drawn(<PiFireBold color="#123456" />)).not.toContain(paint('#00B2FF'));
  // `HomeIcon` is drawn as bands, which turn black without a colour; `paint` gives 4278190080 for
  // it, which is ff000000 in hex.
  expect(await drawn(<HomeIcon />)).toContain(`"stroke":{"type":0,${paint('#000000')}`);
  expect(await drawn(<HeartRate />)).not.toContain('"stroke":');
});
