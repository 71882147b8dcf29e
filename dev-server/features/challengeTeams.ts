/*
 * Serves the teams within challenges: creating, showing and deleting them, ranking them, and
 * moving people in and out. A team has no member list of its own; who belongs to it is read from
 * teamId on the members of the challenge. Each team also has a chat room, so changes to a team
 * have to be made in both places. Most paths carry only a team or member id, from which byTeam and
 * byMember find the challenge.
 */
import { randomUUID } from 'node:crypto';
import type { ChallengeTeam, MemberRow, TeamRow } from '../../app/challenges/records';
import { type Api, done } from '../api.ts';
import { memberBoard, shown, teamBoard } from '../challenges/boards.ts';
import { closeRoom, leaveRoom, openRoom, pictureOf } from '../challenges/rooms.ts';
import {
  administered,
  byMember,
  byTeam,
  challengeOf,
  enterTeam,
  joinedBy,
  memberOf,
} from '../challenges/world.ts';
import { pageOf } from '../paging.ts';
import { refuse } from '../refusal.ts';
import { OVERVIEW } from '../trackers/totals.ts';
import { inviteLink } from './challenges.ts';
import { formOf } from './uploads.ts';

/** The teams of challenges. */
export function challengeTeams(api: Api): void {
  api.on(
    'GET /challenge/:id/team/leaderboard',
    ({
      me,
      world,
      params,
      query,
      request,
    }): { leaderboard: TeamRow[]; userTeamId: number | null; isUserAdmin: boolean } => {
      const challenge = challengeOf(world, params.id);
      // May be undefined, as people who have not joined can see the ranking too. They get null for
      // the team and false for the admin flag.
      const membership = memberOf(challenge, me);
      return {
        leaderboard: shown(pageOf(teamBoard(world, challenge), query, 1, 10), request),
        userTeamId: membership?.teamId ?? null,
        isUserAdmin: membership?.isAdmin === true,
      };
    },
  );

  api.on('POST /challenge/:id/team', async ({ me, world, params, request }) => {
    // Comes before the form is read, so that the upload is dealt with only after the check on the
    // person.
    const challenge = administered(world, params.id, me);
    const form = await formOf(request);
    // A missing field and one of nothing but spaces both end up empty and are refused, before a
    // room is opened for the team.
    const [name, desc] = ['name', 'desc'].map((field) => String(form.get(field) ?? '').trim());
    if (!name || !desc) throw refuse(400, 'A team needs a name and a description');
    const about = { name, desc, img: pictureOf(world, form.get('img')) };
    // The room starts without members, and the admin who creates the team is not put into it. The
    // token is what the team's invite link carries.
    const team = {
      ...about,
      id: world.nextId(),
      roomId: openRoom(world, about, []),
      token: randomUUID(),
    };
    challenge.teams.push(team);
    return { id: team.id };
  });

  api.on('GET /challenge/team/:teamId', ({ me, world, params, request }): ChallengeTeam => {
    const { challenge, team } = byTeam(world, params.teamId);
    const membership = memberOf(challenge, me);
    const { id, name, desc, img, roomId } = team;
    // The count is worked out from the members on each request, so it cannot drift from the actual
    // teams. For somebody outside the challenge, both membership flags are false.
    return {
      id,
      name,
      desc,
      img: new URL(img, request.url).href,
      member_count: challenge.members.filter(({ teamId }) => teamId === id).length,
      is_member: membership?.teamId === id,
      is_user_admin: membership?.isAdmin === true,
      chat_room_id: roomId,
      challenge: {
        end: new Date(challenge.end).toISOString(),
        target: challenge.target,
        Tracker: { unit: OVERVIEW.find((one) => one.id === challenge.tracker)?.unit ?? '' },
      },
    };
  });

  api.on('DELETE /challenge/team/:teamId', ({ me, world, params }) => {
    const { challenge, team } = byTeam(world, params.teamId);
    // The path names only the team, so the right to delete it is checked against the challenge
    // that byTeam found.
    administered(world, challenge.id, me);
    challenge.teams = challenge.teams.filter((other) => other !== team);
    // Deleting a team does not remove anybody from the challenge. Its members merely lose their
    // teamId, which would otherwise point to a team that no longer exists.
    for (const member of challenge.members) {
      if (member.teamId === team.id) member.teamId = undefined;
    }
    closeRoom(world, team.roomId);
    return { challenge_id: challenge.id };
  });

  api.on(
    'GET /challenge/team/:teamId/member/leaderboard',
    ({ world, params, query, request }): MemberRow[] => {
      const { challenge, team } = byTeam(world, params.teamId);
      // Passing the team id narrows the board of the whole challenge to this team.
      return shown(pageOf(memberBoard(world, challenge, team.id), query, 1, 10), request);
    },
  );

  api.on('POST /user/challenge/team/:teamId/member', ({ me, world, params }) => {
    const { challenge, team } = byTeam(world, params.teamId);
    enterTeam(world, challenge, team, me);
    return done;
  });

  api.on('DELETE /user/challenge/team/:teamId/member', ({ me, world, params }) => {
    const { challenge, team } = byTeam(world, params.teamId);
    const { membership } = joinedBy(world, challenge.id, me);
    // Without this check, naming a different team in the path would clear the person's teamId but
    // take them out of the wrong chat room.
    if (membership.teamId !== team.id) throw refuse(404, 'You are no member of this team');
    membership.teamId = undefined;
    leaveRoom(world, team.roomId, me.id);
    return done;
  });

  api.on('DELETE /challenge/team/member/:memberId', ({ me, world, params }) => {
    const { challenge, member } = byMember(world, params.memberId);
    administered(world, challenge.id, me);
    // A member without a team finds none here, which gives the 404. The team is looked up before
    // teamId is cleared, because its room and its id are still needed below.
    const team = challenge.teams.find(({ id }) => id === member.teamId);
    if (!team) throw refuse(404, 'This person is in no team');
    member.teamId = undefined;
    leaveRoom(world, team.roomId, member.userId);
    return { team_id: team.id, challenge_id: challenge.id };
  });

  api.on('GET /user/challenge/team/:teamId/invite-link', ({ me, world, params }) => {
    const { challenge, team } = byTeam(world, params.teamId);
    // Called only for its check: the result is dropped, and it is relied on to throw for people
    // who have not joined.
    joinedBy(world, challenge.id, me);
    return inviteLink(team.token);
  });
}
