import { call } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';

export interface CommunityGroup {
  id: number | string;
  name: string;
  image: string;
  /** Its segment in the site's addresses, as it stands there. */
  slug: string;
}

/** What the server sends. Any of it may be missing. */
export interface CommunityAnswer {
  private?: CommunityGroup[];
  public?: CommunityGroup[];
  /** The user's own pages of the community site. */
  links?: { friends?: string; activity?: string; messages?: string };
}

async function askFor(groups: string) {
  const answer = await call<CommunityAnswer>(groups);
  return {
    private: listOf(answer?.private, 'id'),
    public: listOf(answer?.public, 'id'),
    links: answer?.links ?? {},
  };
}

/** The groups on a topic. Query key: ["groups", tag]. */
export const getGroups = (tag: string) => askFor(path`/community/tag/${tag}`);

/** The groups for experts. Query key: ["groups", "partner"]. */
export const getGroupsPartner = () => askFor('/community/partner');
