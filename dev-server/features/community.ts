/*
 * Offers the groups of the community site that fit a topic, split into those a person is invited
 * to and those open to everybody. The groups are a fixed list; a request filters it by tag and
 * then by invitation, and adds links to the person's own pages on the site. The groups' pictures
 * are served here too, drawn from the app's own images.
 */
import { join } from 'node:path';
import type { CommunityAnswer, CommunityGroup } from '../../app/homes/community/api';
import type { Api } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { siteAddress } from '../sites/hosts.ts';
import { drawing } from './pictures.ts';

interface Group extends CommunityGroup {
  /** The topics that list it; "partner" stands for the experts. */
  tags: string[];
  /** Whoever is invited, by the name of the address. The group is open when there is no such list. */
  invited?: string[];
}

/**
 * Takes tags and invited names as text separated by blanks. A group without names keeps invited
 * undefined, which is what marks it as open. Anything but letters becomes a hyphen in the slug:
 * "Maya’s sleep circle" turns into "maya-s-sleep-circle".
 */
const group = (
  id: number,
  name: string,
  picture: string,
  tags: string,
  invited?: string,
): Group => ({
  id,
  name,
  image: `/static/community/${picture}.png`,
  slug: name.toLowerCase().replace(/[^a-z]+/g, '-'),
  tags: tags.split(' '),
  invited: invited?.split(' '),
});

const GROUPS = [
  group(1, 'Evenings after work', 'workplace', 'therapy coach', 'maya tomas'),
  group(2, 'Maya’s sleep circle', 'sleep', 'therapy', 'maya amara'),
  group(3, 'Living with anxiety', 'anxiety', 'therapy ocd partner'),
  group(4, 'Low days', 'depression', 'therapy partner'),
  group(5, 'Growing up is hard', 'adolescent', 'therapy lgbtq'),
  group(6, 'Parents of small children', 'parenting', 'therapy partner'),
  group(7, 'Grief has no timetable', 'grief', 'therapy'),
  group(8, 'Couples who talk', 'relationship', 'therapy couple'),
  group(9, 'Intrusive thoughts and what helps against them', 'ocd', 'therapy ocd'),
  group(10, 'Supervision on Fridays', 'acceptance', 'partner', 'amara'),
  group(11, 'Practice and paperwork', 'stress', 'partner'),
];
const APP_PICTURES = join(import.meta.dirname, '..', '..', 'app', 'images', 'imgCollection');

/**
 * Compares the part of the e-mail address before the @ with the names. For an open group the
 * result is undefined, which keeps it out of the private list.
 */
const isInvited = ({ email = '' }: Person, { invited }: Group) =>
  invited?.includes(email.replace(/@.*/, ''));

/**
 * A group lands in one list at most. For the tag "partner", somebody invited as "amara" gets group
 * 10 as private and groups 3, 4, 6 and 11 as public; a group by invitation that leaves a person
 * out appears in neither.
 */
function groupsFor(me: Person, request: Request, tag: string): CommunityAnswer {
  const onTopic = GROUPS.filter(({ tags }) => tags.includes(tag));
  // Strips tags and invited, so the answer does not tell who else is invited.
  const shown = ({ id, name, image, slug }: Group) => ({ id, name, image, slug });
  const own = (page: string) => siteAddress(request, 'community', `/members/me/${page}/`);
  return {
    private: onTopic.filter((one) => isInvited(me, one)).map(shown),
    public: onTopic.filter(({ invited }) => !invited).map(shown),
    links: { friends: own('friends'), activity: own('activity'), messages: own('messages') },
  };
}

/** The groups of the community site, as far as somebody is offered them. */
export function community(api: Api): void {
  api.on('GET /community/tag/:tag', ({ me, request, params }) =>
    groupsFor(me, request, params.tag),
  );
  api.on('GET /community/partner', ({ me, request }) => {
    if (me.role !== 'provider') throw refuse(403, 'These groups are for experts');
    return groupsFor(me, request, 'partner');
  });
  // Answers the image addresses that group builds. The ending is cut off because drawing takes the
  // bare name, and a picture that it does not find becomes a 404.
  api.open(
    'GET /static/community/:file',
    async ({ params }) =>
      (await drawing(params.file.replace('.png', ''), APP_PICTURES)) ??
      new Response(null, { status: 404 }),
  );
}
