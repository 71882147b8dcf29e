import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { id, list, maybe, type Read, record, text } from '../../core/kinds';

const communityGroup = record({
  id,
  name: text,
  image: text,
  /** Its segment in the site's addresses, as it stands there. */
  slug: text,
});
export type CommunityGroup = Read<typeof communityGroup>;

const community = record({
  private: list(communityGroup, 'id'),
  public: list(communityGroup, 'id'),
  /** The user's own pages of the community site. */
  links: record({ friends: maybe(text), activity: maybe(text), messages: maybe(text) }),
});
export type CommunityAnswer = Read<typeof community>;

const askFor = async (groups: string) => community(await call(groups));

/** The groups on a topic. Query key: ["groups", tag]. */
export const getGroups = (tag: string) => askFor(path`/community/tag/${tag}`);

/** The groups for experts. Query key: ["groups", "partner"]. */
export const getGroupsPartner = () => askFor('/community/partner');
