/*
 * Looks up challenges, teams and members, checks what somebody may do with them, and lets people
 * in and out. Lookups that find nothing throw a refusal, so callers need no check of their own;
 * memberOf alone may return undefined. The checks build on each other: administered asks joinedBy,
 * which asks challengeOf. Changes are made to the shared challenge objects themselves, and the
 * chats are changed along with them.
 */
import { employerOf } from '../features/employers.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { part, type World } from '../world.ts';
import type { Challenge, Membership, Team } from './records.ts';
import { enterRoom, leaveRoom, openRoom } from './rooms.ts';
import { seedChallenges } from './seeds.ts';

export const challengeWorld = part((world) => ({ challenges: seedChallenges(world) }));

const notFound = () => refuse(404, 'This challenge does not exist');

export function challengeOf(world: World, id: number | string): Challenge {
  // Ids from a path are text. What is no number becomes NaN, which equals nothing, and so ends as
  // a 404 too.
  const found = challengeWorld(world).challenges.find((one) => one.id === Number(id));
  if (!found) throw notFound();
  return found;
}

export const memberOf = ({ members }: Challenge, { id }: Person) =>
  members.find(({ userId }) => userId === id);

/** A challenge as one of its members may see it. */
export function joinedBy(world: World, id: number | string, me: Person) {
  const challenge = challengeOf(world, id);
  const membership = memberOf(challenge, me);
  if (!membership) throw refuse(403, 'You are no member of this challenge');
  return { challenge, membership };
}

export function administered(world: World, id: number | string, me: Person): Challenge {
  const { challenge, membership } = joinedBy(world, id, me);
  if (!membership.isAdmin) throw refuse(403, 'Only an admin of the challenge may do this');
  return challenge;
}

export function byTeam(world: World, teamId: number | string) {
  for (const challenge of challengeWorld(world).challenges) {
    const team = challenge.teams.find(({ id }) => id === Number(teamId));
    if (team) return { challenge, team };
  }
  throw refuse(404, 'This team does not exist');
}

/**
 * Takes the id of a membership, not of a person, who may have one in each of several challenges.
 */
export function byMember(world: World, memberId: number | string) {
  for (const challenge of challengeWorld(world).challenges) {
    const member = challenge.members.find(({ id }) => id === Number(memberId));
    if (member) return { challenge, member };
  }
  throw refuse(404, 'This member does not exist');
}

export const isOpenTo = (world: World, { company }: Challenge, me: Person) =>
  !company || employerOf(world, me)?.name === company;

/** Makes somebody a member, and lets them into the group's chat. */
export function join(world: World, challenge: Challenge, me: Person): void {
  if (memberOf(challenge, me)) throw refuse(409, 'You have joined this challenge already');
  if (challenge.end <= Date.now()) throw refuse(403, 'This challenge has ended');
  // With a limit of 12 the twelfth still gets in, and the thirteenth is refused.
  if (challenge.members.length >= challenge.limit) throw refuse(403, 'This challenge is full');
  // Where nobody with an account was, there is no chat yet.
  challenge.roomId ||= openRoom(world, challenge, challenge.members);
  // Added after the chat was opened: enterRoom brings in the newcomer, who thus gets a place even
  // if the first 60 members fill the room.
  challenge.members.push({ id: world.nextId(), userId: me.id, isAdmin: false });
  enterRoom(world, challenge.roomId, me);
}

/**
 * The member must be the very object from this challenge's list; a copy would not be taken out.
 */
export function leave(world: World, challenge: Challenge, member: Membership): void {
  challenge.members = challenge.members.filter((other) => other !== member);
  // Goes through the chats of all teams, as leaveRoom passes over those the person is not in.
  const rooms = [challenge.roomId, ...challenge.teams.map(({ roomId }) => roomId)];
  for (const roomId of rooms) leaveRoom(world, roomId, member.userId);
  // Somebody has to be able to look after it.
  const [oldest] = challenge.members;
  // New members are added at the end, so the first one has been there longest. With an admin left,
  // or nobody at all, nothing changes.
  if (oldest && !challenge.members.some(({ isAdmin }) => isAdmin)) oldest.isAdmin = true;
}

/** Makes a member one of a team, and of no other. */
export function enterTeam(world: World, challenge: Challenge, team: Team, me: Person): void {
  // Refuses those outside the challenge before anything has changed.
  const { membership } = joinedBy(world, challenge.id, me);
  const former = challenge.teams.find(({ id }) => id === membership.teamId);
  if (former) leaveRoom(world, former.roomId, me.id);
  // Gathered before the newcomer gets the team's id, so these are the earlier mates only;
  // enterRoom adds the newcomer below.
  const mates = challenge.members.filter(({ teamId }) => teamId === team.id);
  team.roomId ||= openRoom(world, team, mates);
  membership.teamId = team.id;
  enterRoom(world, team.roomId, me);
}
