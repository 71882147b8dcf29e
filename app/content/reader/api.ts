import { useQuery } from '@tanstack/react-query';
import { sites } from '../../core/config/servers';
import { readJson, refusal } from '../../core/http/call';
import { requestOpenly } from '../../core/http/client';
import { ServerError } from '../../core/http/errors';
import { needed, record, text } from '../../core/kinds';

/** An article by the host of its site, and its number among the posts or the pages. */
export type PostPlace =
  | { domain: string; postID: number; pageID?: number }
  | { domain: string; postID?: undefined; pageID: number };

export type Post = Awaited<ReturnType<typeof getPost>>;

const article = record({
  title: record({ rendered: text }),
  content: needed(record({ rendered: needed(text) })),
});

/** Where the host is reached. Only our own sites may lie anywhere else than usual. */
export const siteOf = (domain: string): string => {
  const { host, origin } = new URL(`https://${domain}`);
  return Object.values(sites).find((site) => new URL(site).host === host) ?? origin;
};

async function getPost({ domain, postID, pageID }: PostPlace) {
  const kind = pageID === undefined ? 'posts' : 'pages';
  const response = await requestOpenly(
    `${siteOf(domain)}/wp-json/wp/v2/${kind}/${postID ?? pageID}`,
  );
  if (response.status === 404) throw new ServerError('Post not found', 404);
  const answer = await readJson(response);
  if (!response.ok) throw refusal(response, answer, 'Something went wrong');
  const { title, content } = article(answer);
  return { title: title.rendered, body: content.rendered };
}

export const usePost = (place: PostPlace) =>
  useQuery({
    queryKey: ['POST', place.domain, place.postID, place.pageID],
    queryFn: () => getPost(place),
    retry: false,
  });
