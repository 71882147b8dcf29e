/*
 * Serves challenges from creation to deletion: finding and joining them, invitations, rankings and
 * the work of their admins. The challenges live in challengeWorld(world), each holding its own
 * members and teams. Handlers first find the challenge and what the person may do with it, through
 * helpers such as challengeOf, joinedBy and administered, then change it or turn it into a record
 * for the app. newChallenge checks the form for a new one completely before the challenge is
 * stored. Chat rooms are kept apart from the challenges, so deleting one has to close its rooms as
 * well.
 */
import { randomUUID } from 'node:crypto';
import type {
  ChallengeCreateParams,
  ChallengeOverview,
  ChallengeRecord,
  ChallengeTotals,
  MemberRow,
  UserChallenge,
} from '../../app/challenges/records';
import deployment from '../../deployment.json' with { type: 'json' };
import { type Api, done } from '../api.ts';
import { memberBoard, progressOf, shown } from '../challenges/boards.ts';
import { type Challenge, STREAK, TOTAL } from '../challenges/records.ts';
import { closeRoom, openRoom, pictureOf } from '../challenges/rooms.ts';
import {
  administered,
  byMember,
  challengeOf,
  challengeWorld,
  enterTeam,
  isOpenTo,
  join,
  joinedBy,
  leave,
  memberOf,
} from '../challenges/world.ts';
import { pageOf } from '../paging.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { DAY } from '../times.ts';
import { OVERVIEW } from '../trackers/totals.ts';
import type { World } from '../world.ts';
import { employerOf } from './employers.ts';
import { APP_PICTURES, found } from './pictures.ts';
import { zoneOf } from './profile.ts';
import { formOf } from './uploads.ts';

/**
 * Both limits are sent to the app by create-params and enforced in newChallenge, so the form and
 * the check agree.
 */
const MAX_DAYS = 60;
const MAX_MEMBERS = 500;
/**
 * Offered to the app and also used to look up the mode a form sends, so an id that is not listed
 * here is refused.
 */
const MODES = [
  { id: STREAK, name: 'Daily streak' },
  { id: TOTAL, name: 'Highest total' },
];

const instant = (at: number) => new Date(at).toISOString();

/**
 * Picks the fields the app may see and leaves out others, such as the token. The picture becomes
 * an absolute address on the host of this request. If the tracker is not in OVERVIEW, its name and
 * unit are empty instead of the request failing.
 */
function recordOf(request: Request, challenge: Challenge): ChallengeRecord {
  const { id, name, desc, img, start, end, target, tracker, members } = challenge;
  const measured = OVERVIEW.find((one) => one.id === tracker);
  return {
    id,
    name,
    desc,
    img: new URL(img, request.url).href,
    start: instant(start),
    end: instant(end),
    target,
    member_count: members.length,
    tracker: { name: measured?.name ?? '', unit: measured?.unit ?? '' },
  };
}

/**
 * Challenges and teams share this form of link, and invitedTo finds out which of the two a token
 * belongs to.
 */
export const inviteLink = (token: string) => ({
  link: `${deployment.servers.webApp}/challenge/invite/${token}`,
});

/** By the challenge's own link, or by that of one of its teams. */
function invitedTo(world: World, token: string) {
  // When the token is that of the challenge itself, team stays undefined, and callers tell the two
  // kinds of link apart by that.
  for (const challenge of challengeWorld(world).challenges) {
    const team = challenge.teams.find((one) => one.token === token);
    if (team || challenge.token === token) return { challenge, team };
  }
  throw refuse(404, 'This invitation is no longer valid');
}

/**
 * The three periods leave no gap and do not overlap: the start belongs to current, the end to
 * past. For a challenge from 100 to 200, time 99 is future, 100 and 199 are current, and 200 is
 * past. The clock is read at each call.
 */
const PERIODS: Record<string, (challenge: Challenge) => boolean> = {
  future: ({ start }) => start > Date.now(),
  current: ({ start, end }) => start <= Date.now() && end > Date.now(),
  past: ({ end }) => end <= Date.now(),
};

export function challenges(api: Api): void {
  // Pictures are looked up without the file extension, so run.png asks for challenge/run. Only the
  // last extension goes: a.b.png becomes a.b.
  api.open('GET /static/images/challenge/:file', ({ params: { file } }) =>
    found(`challenge/${file.replace(/\.\w+$/, '')}`, APP_PICTURES),
  );

  api.on('GET /challenge/overview', ({ me, world }): ChallengeOverview => {
    const company = employerOf(world, me)?.name;
    // The test that challenge.company is set matters for people without an employer: their company
    // is undefined and would otherwise equal that of a public challenge.
    return {
      user_timezone: zoneOf(world, me),
      trackers: OVERVIEW,
      corporate_challenge_exist: challengeWorld(world).challenges.some(
        (challenge) => challenge.company && challenge.company === company,
      ),
    };
  });

  // A tracker without a data_type is marked as manual; newChallenge follows the same rule when it
  // sets countsManual.
  api.on(
    'GET /challenge/create-params',
    (): ChallengeCreateParams => ({
      challenge_modes: MODES,
      trackers: OVERVIEW.map(({ id, name, unit, data_type }) => ({
        id,
        name,
        unit,
        is_manual: !data_type,
      })),
      max_challenge_days: MAX_DAYS,
      max_challenge_members: MAX_MEMBERS,
    }),
  );

  api.on('POST /challenge', async ({ me, world, request }) => {
    // A form that breaks a rule throws here, so nothing is added to the list.
    const challenge = await newChallenge(world, me, request);
    challengeWorld(world).challenges.push(challenge);
    return { challengeID: challenge.id };
  });

  api.on('GET /challenge/list/init', ({ me, world }) => ({
    group_types: employerOf(world, me) ? ['public', 'corporate'] : ['public'],
  }));

  // What somebody could join, and has not.
  api.on('GET /challenge', ({ me, world, query, request }): ChallengeRecord[] => {
    const text = (query.search ?? '').trim().toLowerCase();
    // An empty search matches each name. Any groupType other than corporate, a missing one
    // included, asks for challenges without a company. Those that are private, over or already
    // joined are left out.
    const open = challengeWorld(world).challenges.filter(
      (challenge) =>
        !challenge.isPrivate &&
        challenge.end > Date.now() &&
        Boolean(challenge.company) === (query.groupType === 'corporate') &&
        isOpenTo(world, challenge, me) &&
        !memberOf(challenge, me) &&
        challenge.name.toLowerCase().includes(text),
    );
    return pageOf(open, query, 1, 10).map((challenge) => recordOf(request, challenge));
  });

  api.on('GET /challenge/:id', ({ me, world, params, request }): ChallengeRecord => {
    const challenge = challengeOf(world, params.id);
    // Members see their challenge even when it is private or not open to them. To others such a
    // one is answered as if it did not exist.
    const isShown = !challenge.isPrivate && isOpenTo(world, challenge, me);
    if (!isShown && !memberOf(challenge, me)) throw refuse(404, 'This challenge does not exist');
    return recordOf(request, challenge);
  });

  api.on('POST /challenge/:id/join', ({ me, world, params }) => {
    const challenge = challengeOf(world, params.id);
    // Private challenges are entered by invitation. The accept route does not repeat this test, as
    // the token in the link takes its place.
    if (challenge.isPrivate || !isOpenTo(world, challenge, me)) {
      throw refuse(403, 'This challenge needs an invitation');
    }
    join(world, challenge, me);
    return { challengeId: challenge.id };
  });

  api.on('GET /challenge/invite/:token', ({ world, params, request }) => ({
    challenge: recordOf(request, invitedTo(world, params.token).challenge),
  }));

  api.on('POST /challenge/invite/:token/accept', ({ me, world, params }) => {
    // The link of a challenge leads to join alone. The link of a team leads a newcomer through
    // join and then enterTeam, in that order because a team is recorded on the membership.
    // Somebody who is a member already goes straight to enterTeam.
    const { challenge, team } = invitedTo(world, params.token);
    // Members follow the link of a team, too.
    if (!team || !memberOf(challenge, me)) join(world, challenge, me);
    if (team) enterTeam(world, challenge, team, me);
    return { challengeId: challenge.id };
  });

  api.on('GET /user/challenge', ({ me, world, query, request }): ChallengeRecord[] => {
    // There is no default period: a missing or unknown one gets the 400.
    const isWanted = PERIODS[query.period ?? ''];
    if (!isWanted) throw refuse(400, 'Which period?');
    const joined = challengeWorld(world).challenges.filter(
      (challenge) => memberOf(challenge, me) && isWanted(challenge),
    );
    return pageOf(joined, query, 1, 10).map((challenge) => recordOf(request, challenge));
  });

  api.on('GET /user/challenge/:id', ({ me, world, params, request }): UserChallenge => {
    const { challenge, membership } = joinedBy(world, params.id, me);
    return {
      ...recordOf(request, challenge),
      isAdmin: membership.isAdmin,
      mode: { id: challenge.mode },
      chat_room_id: challenge.roomId,
    };
  });

  api.on('DELETE /user/challenge/:id/member', ({ me, world, params }) => {
    const challenge = challengeOf(world, params.id);
    const membership = memberOf(challenge, me);
    if (!membership) throw refuse(404, 'You are no member of this challenge');
    // The same helper serves admins who remove somebody, so both ways out of a challenge have the
    // same effect.
    leave(world, challenge, membership);
    return done;
  });

  api.on('DELETE /user/challenge/:id', ({ me, world, params }) => {
    const challenge = administered(world, params.id, me);
    const state = challengeWorld(world);
    // The challenge leaves the list first, then its own room and that of each team are closed.
    // Teams need no removal of their own, since they are stored inside the challenge.
    state.challenges = state.challenges.filter((other) => other !== challenge);
    for (const { roomId } of [challenge, ...challenge.teams]) closeRoom(world, roomId);
    return done;
  });

  // The challenge's own link goes through administered, unlike a team's link, which asks only that
  // the person has joined.
  api.on('GET /user/challenge/:id/invite-link', ({ me, world, params }) =>
    inviteLink(administered(world, params.id, me).token),
  );

  api.on(
    'GET /user/challenge/:id/tracker/aggregate-data',
    ({ me, world, params }): ChallengeTotals =>
      progressOf(world, joinedBy(world, params.id, me).challenge, me),
  );

  api.on(
    'GET /challenge/:id/member/leaderboard',
    ({ me, world, params, query, request }): { leaderboard: MemberRow[]; isUserAdmin: boolean } => {
      const challenge = challengeOf(world, params.id);
      const text = (query.query ?? '').trim().toLowerCase();
      // Names are filtered before the page is cut, so pages count matching members only.
      const rows = memberBoard(world, challenge).filter(({ name }) =>
        name.toLowerCase().includes(text),
      );
      return {
        leaderboard: shown(pageOf(rows, query, 1, 10), request),
        isUserAdmin: memberOf(challenge, me)?.isAdmin === true,
      };
    },
  );

  api.on('DELETE /challenge/member/:memberId', ({ me, world, params }) => {
    const { challenge, member } = byMember(world, params.memberId);
    administered(world, challenge.id, me);
    // Checked after the right of the person asking, and it holds for admins acting on each other
    // or on themselves.
    if (member.isAdmin) throw refuse(403, 'An admin cannot be removed');
    leave(world, challenge, member);
    return { challenge_id: challenge.id };
  });

  api.on('PATCH /challenge/member/:memberId/admin', ({ me, world, params }) => {
    const { challenge, member } = byMember(world, params.memberId);
    administered(world, challenge.id, me);
    // Doing this twice changes nothing. From then on the route above refuses to remove this
    // member.
    member.isAdmin = true;
    return { challenge_id: challenge.id };
  });
}

/** What a form makes, if it keeps to the limits. Parts that are off or empty are not sent. */
async function newChallenge(world: World, me: Person, request: Request): Promise<Challenge> {
  // The fields are read first, then checked in turn, so a form with several mistakes is answered
  // with the first one found.
  const form = await formOf(request);
  // A field that is missing or holds a file reads as empty text.
  const text = (name: string) => {
    const value = form.get(name);
    return typeof value === 'string' ? value.trim() : '';
  };
  // A flag that is off is expected to be left out, so the text "false" is refused just like any
  // other unknown value.
  const flag = (name: string) => {
    if (!['', 'true'].includes(text(name))) throw refuse(400, `Bad request: "${name}"`);
    return text(name) === 'true';
  };
  // None of these throws on bad text: an empty number becomes 0, and other nonsense becomes NaN.
  // The conditions below are written as negations, such as !(target > 0), because each comparison
  // with NaN is false and the negation then refuses it.
  const [target, limit] = [Number(text('target')), Number(text('max_member_count'))];
  const [start, end] = [Date.parse(text('start')), Date.parse(text('end'))];
  const mode = MODES.find(({ id }) => id === Number(text('mode_id')));
  const tracker = OVERVIEW.find(({ id }) => id === Number(text('tracker_id')));
  if (!text('name')) throw refuse(400, 'A challenge needs a name');
  if (!mode || !tracker) throw refuse(400, 'Please choose what the challenge measures');
  if (!(target > 0)) throw refuse(400, 'A challenge needs a target');
  // Also catches dates that could not be read, as NaN is never greater than the start. The span
  // may reach 61 times DAY, one more than the message names, before it is refused.
  if (!(end > start) || end - start > (MAX_DAYS + 1) * DAY) {
    throw refuse(400, `A challenge lasts up to ${MAX_DAYS} days`);
  }
  if (!(limit > 0 && limit <= MAX_MEMBERS)) {
    throw refuse(400, `A challenge has up to ${MAX_MEMBERS} members`);
  }
  const about = { name: text('name'), desc: text('desc'), img: pictureOf(world, form.get('img')) };
  // Whoever creates the challenge is its first member and an admin, so there is somebody who
  // passes administered from the start.
  const members = [{ id: world.nextId(), userId: me.id, isAdmin: true }];
  // The order of the fields matters: flag can still refuse the form, and both calls to it stand
  // before openRoom, so a refused form leaves no chat room behind. Manual entries count for a
  // tracker without a data_type whatever the form says; for others the form decides.
  return {
    ...about,
    id: world.nextId(),
    start,
    end,
    target,
    tracker: tracker.id,
    mode: mode.id,
    isPrivate: flag('is_private'),
    limit,
    countsManual: !tracker.data_type || flag('allow_manual_entry'),
    roomId: openRoom(world, about, members),
    token: randomUUID(),
    members,
    teams: [],
  };
}
