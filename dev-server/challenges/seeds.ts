/*
 * Builds the challenges that a world starts with. Tables describe them briefly, with days counted
 * from today, and seedChallenges turns each row into a full challenge with members, teams and
 * chats. A running number, counted over all the tables in a fixed order, decides which strangers a
 * challenge gets, so moving or inserting a row changes the people in those after it. Ids come from
 * the world's counter, while names and daily amounts of strangers follow from their numbers and
 * stay the same at each start.
 */
import { randomUUID } from 'node:crypto';
import { DAY } from '../times.ts';
import { DISTANCE, LISTENING, SLEEP, STEPS, WATER } from '../trackers/entry.ts';
import type { World } from '../world.ts';
import { stranger, thrown } from './people.ts';
import { type Challenge, type Membership, STREAK, TOTAL } from './records.ts';
import { openRoom } from './rooms.ts';

/**
 * Ids of accounts. The list skips 5, so from the fifth name on position and id no longer go
 * together.
 */
const [MAYA, NOAH, INES, TOMAS, HANA, LUCA] = [1, 2, 3, 4, 6, 7];
/**
 * isOpenTo compares this with the name of a person's employer, so both have to be spelled alike to
 * the letter.
 */
export const COMPANY = 'Northwind Studios';

/**
 * A row gives only what differs from the defaults in build: steps, 8000 a day, a streak, at most
 * 500 members, not private. Here img is the bare name of a picture; build adds the folder and the
 * ending.
 */
interface Seed extends Partial<Omit<Challenge, 'members' | 'teams'>> {
  name: string;
  desc: string;
  img: string;
  /** Days from today: when it begins, and how long it lasts. */
  span: [from: number, days: number];
  /** People with an account; the first one looks after it. */
  people?: number[];
  /** So many others. */
  others?: number;
  teams?: [name: string, desc: string, img: string][];
}

/**
 * All three are running today: their spans begin before it and end after it. The second row has to
 * stay second, because build gives that place a range of strangers of its own.
 */
const CURRENT: Seed[] = [
  {
    name: 'Colleagues on foot',
    desc: 'Three weeks, one goal: leave the desk once more each day. Take the stairs, the long way to lunch, a call while walking.',
    img: 'step-walk',
    span: [-9, 21],
    target: 8000,
    mode: TOTAL,
    company: COMPANY,
    people: [MAYA, TOMAS, HANA, LUCA],
    others: 58,
    teams: [
      ['Stairway Society', 'Lifts are for parcels.', 'evening-walk'],
      [
        'Design on the Move',
        'We think better outdoors. Everybody who likes to draw is welcome.',
        'step-stretch',
      ],
      ['Finance Footwork', 'Every step counts, and we count every step.', 'tip-exercise'],
      ['The very long lunch break walking and talking club', 'Round the lake at noon.', 'lunch'],
    ],
  },
  {
    name: 'Ten thousand together',
    desc: 'People from forty countries walk once round the Earth.',
    img: 'evening-walk',
    span: [-4, 30],
    target: 7500,
    limit: 20_000,
    people: [NOAH, MAYA, INES],
    others: 9997,
    teams: [
      ['Early birds', 'Out before the sun.', 'step-breath'],
      ['Night owls', 'The city is ours after nine.', 'step-sleep'],
    ],
  },
  {
    name: 'Eight glasses a day',
    desc: 'A glass when you get up, one with each meal, and the rest comes by itself.',
    img: 'step-water',
    span: [-13, 14],
    tracker: WATER,
    target: 8,
    people: [INES, MAYA],
    others: 17,
  },
];

const PLANNED: Seed[] = [
  {
    name: 'Ten quiet minutes',
    desc: 'Sit down, breathe, begin again. Any listening in the library counts.',
    img: 'step-breath',
    span: [5, 14],
    tracker: LISTENING,
    target: 10,
    people: [MAYA],
    others: 23,
  },
];

/**
 * The position of a row counts as well: it sets the dates, the mode, the admin and the number of
 * strangers, so a row put at the top pushes all the others 30 days further back.
 */
const PAST = [
  ['Autumn leaves', 'evening-walk', 8000],
  ['September steps', 'step-walk', 7000],
  ['Up the hill and down again', 'tip-exercise', 9000],
  ['Thirty days of stairs', 'step-stretch', 6000],
  ['Summer evenings', 'rainbow', 7500],
  ['Walk to work week', 'step-walk', 5000],
  ['First ten thousand', 'tip-exercise', 10_000],
  ['Round the lake', 'evening-walk', 8000],
  ['Spring forward', 'rainbow', 7000],
  ['Lunch outside', 'lunch', 6500],
  ['A mile before breakfast', 'step-breath', 3000],
  ['New year, first steps', 'step-walk', 5000],
] as const;

/**
 * Most rows name nobody with an account. Then the first stranger is the admin, and there is no
 * chat until somebody joins.
 */
const OPEN: Seed[] = [
  {
    name: 'Run the river',
    desc: 'Five kilometres a day along any water.',
    img: 'rainbow',
    span: [-2, 28],
    tracker: DISTANCE,
    target: 5,
    mode: TOTAL,
    others: 212,
  },
  {
    name: 'Lights out at eleven',
    desc: 'Seven hours of sleep, every night.',
    img: 'step-sleep',
    span: [-6, 21],
    tracker: SLEEP,
    target: 420,
    others: 88,
  },
  {
    name: 'Parents with prams',
    desc: 'Slow walks, good talks, short naps.',
    img: 'step-walk',
    span: [-1, 14],
    target: 6000,
    others: 41,
  },
  {
    name: 'Five thousand steps for everybody who has not moved much lately',
    desc: 'A gentle start. Nobody is too slow for this one.',
    img: 'step-stretch',
    span: [-3, 30],
    target: 5000,
    others: 640,
  },
  {
    name: 'Dog owners unite',
    desc: 'Three rounds a day. The dog knows the way.',
    img: 'evening-walk',
    span: [2, 21],
    target: 9000,
    others: 130,
  },
  {
    name: 'Desk break club',
    desc: 'Up every hour.',
    img: 'tip-exercise',
    span: [-8, 20],
    target: 7000,
    others: 75,
    teams: [
      ['Standing desks', 'We never sit.', 'step-stretch'],
      ['Coffee walkers', 'To the far machine.', 'step-tea'],
    ],
  },
  {
    name: 'Tea instead',
    desc: 'Six cups of anything without sugar.',
    img: 'step-tea',
    span: [-5, 14],
    tracker: WATER,
    target: 6,
    others: 33,
  },
  {
    name: 'Weekend wanderers',
    desc: 'Long walks on Saturday, longer ones on Sunday.',
    img: 'rainbow',
    span: [1, 28],
    target: 10_000,
    mode: TOTAL,
    others: 57,
  },
  {
    name: 'City to the sea',
    desc: 'Two hundred kilometres in a month.',
    img: 'evening-walk',
    span: [-10, 31],
    tracker: DISTANCE,
    target: 7,
    mode: TOTAL,
    others: 19,
  },
  {
    name: 'Sleep like a log',
    desc: 'Same hour to bed, same hour up.',
    img: 'sleep-circle',
    span: [3, 14],
    tracker: SLEEP,
    target: 450,
    others: 26,
  },
  {
    name: 'Morning stillness',
    desc: 'Five minutes before the phone.',
    img: 'step-breath',
    span: [-2, 10],
    tracker: LISTENING,
    target: 5,
    others: 64,
  },
  {
    name: 'Steps for the forest',
    desc: 'A tree for every hundred thousand.',
    img: 'rainbow',
    span: [-7, 60],
    target: 8000,
    others: 301,
  },
  {
    name: 'Northwind winter relay',
    desc: 'Four offices, one baton.',
    img: 'step-walk',
    span: [4, 20],
    target: 8000,
    company: COMPANY,
    people: [TOMAS],
    others: 34,
  },
  {
    name: 'Northwind drinks water',
    desc: 'The jug is on the house.',
    img: 'step-water',
    span: [-2, 12],
    tracker: WATER,
    target: 8,
    company: COMPANY,
    others: 21,
  },
  // Seen by those alone who are invited.
  {
    name: 'Hana and friends',
    desc: 'A small round among friends.',
    img: 'step-tea',
    span: [-3, 21],
    target: 7000,
    isPrivate: true,
    limit: 12,
    token: 'hana-and-friends',
    people: [HANA, LUCA],
    others: 5,
  },
];

export function seedChallenges(world: World): Challenge[] {
  // Rounded down to the start of the day in UTC, so every span begins and ends at midnight there.
  const today = Math.floor(Date.now() / DAY) * DAY;
  // Shared by all calls of build, which therefore have to run in the order of the tables.
  let place = 0;

  const build = ({
    span: [from, days],
    people = [],
    others = 0,
    teams = [],
    ...seed
  }: Seed): Challenge => {
    place += 1;
    const { target = 8000, tracker = STEPS } = seed;
    // The number of the first stranger. Place 1 takes 61 to 118 for its 58 others, and place 3
    // starts at 183. The 9997 of place 2 take 1000 to 10996. Ranges may overlap: place 17 starts
    // at 1037, so one stranger can be in several challenges, each time with another membership id.
    const first = place === 2 ? 1000 : place * 61;
    // People with an account come first, and others rely on that order: openRoom takes the members
    // from the front, and leave makes the first one left an admin if there is no other.
    const members: Membership[] = [
      ...people.map((userId, i) => ({ id: world.nextId(), userId, isAdmin: i === 0 })),
      ...Array.from({ length: others }, (_, i) => {
        // Between 0.35 and 1.35 times the target: for 8000 steps that is from 2800 to just under
        // 10,800, so some reach the goal on a usual day and some don't.
        const pace = target * (0.35 + thrown(first + i));
        const isAdmin = people.length === 0 && i === 0;
        return { id: world.nextId(), userId: stranger(first + i).id, isAdmin, pace };
      }),
    ];
    // Deals members out in turn, with one share left for those in no team. With four teams the
    // divisor is 5: members 1, 6 and 11 go to the first team, 2, 7 and 12 to the second, while 0,
    // 5 and 10 stay without one.
    const ofTeam = (i: number) =>
      members.filter((_, at) => at > 0 && at % (teams.length + 1) === i + 1);
    const img = `/static/images/${seed.img}.png`;
    // Order matters here: what stands before the seed is a default that a row may replace, and
    // what stands after it always wins. The end is the first moment outside: a span of [-9, 21]
    // ends at the start of the day 12 days from now.
    const challenge: Challenge = {
      id: world.nextId(),
      mode: STREAK,
      isPrivate: false,
      limit: 500,
      countsManual: true,
      token: randomUUID(),
      ...seed,
      img,
      target,
      tracker,
      start: today + from * DAY,
      end: today + (from + days) * DAY,
      // Only those with an account ever open it.
      roomId: people.length > 0 ? openRoom(world, { ...seed, img }, members) : 0,
      members,
      teams: [],
    };
    // Teams come last, since they are cut from the finished list of members.
    challenge.teams = teams.map(([name, desc, picture], i) => {
      const team = {
        id: world.nextId(),
        name,
        desc,
        img: `/static/images/${picture}.png`,
        token: randomUUID(),
      };
      const mates = ofTeam(i);
      // These are the same objects as in the challenge's own list, so the team shows up there too.
      for (const member of mates) member.teamId = team.id;
      return { ...team, roomId: people.length > 0 ? openRoom(world, team, mates) : 0 };
    });
    return challenge;
  };

  // One for each 30 days back: the first ran from day -45 to -24, the second from -75 to -54.
  // Modes take turns, and in every third one, beginning with the first, NOAH is the admin in place
  // of MAYA.
  const past = PAST.map(
    ([name, img, target], i): Seed => ({
      name,
      desc: 'Well done, everybody!',
      img,
      span: [-45 - i * 30, 21],
      target,
      mode: i % 2 ? TOTAL : STREAK,
      people: i % 3 ? [MAYA, NOAH] : [NOAH, MAYA],
      others: 9 + i,
    }),
  );
  // CURRENT has to be at the front, or place 2 in build would meet another row than the one with
  // thousands of members.
  return [...CURRENT, ...PLANNED, ...past, ...OPEN].map(build);
}
