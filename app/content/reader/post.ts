/*
 * Loads an article through the REST interface of a WordPress site and builds the HTML page around
 * an article's text. The hook leads to the fetch, which finds the site's address from the domain,
 * asks for the post or page and reduces the answer to a title and a body. The page builder stands
 * apart from this and works on any two strings. It puts its styles after the content, so that they
 * win over equally specific rules inside the article.
 */
import { useQuery } from '@tanstack/react-query';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { sites } from '../../core/config/servers';
import { readJson, refusal } from '../../core/http/call';
import { requestOpenly } from '../../core/http/client';
import { ServerError } from '../../core/http/errors';

/** An article by the host of its site, and its number among the posts or the pages. */
export type PostPlace =
  | { domain: string; postID: number; pageID?: number }
  | { domain: string; postID?: undefined; pageID: number };

/**
 * Follows from what the fetch returns, so the two cannot drift apart.
 */
export type Post = Awaited<ReturnType<typeof getPost>>;

interface Rendered {
  rendered?: string;
}

/** Where the host is reached. Only our own sites may lie anywhere else than usual. */
export const siteOf = (domain: string): string => {
  // Parsing brings the domain into the normal form, in lower case and without the default port, so
  // that hosts compare equal. It throws on a malformed domain.
  const { host, origin } = new URL(`https://${domain}`);
  // Just the hosts are compared, and the configured address is returned whole, so an own site may
  // have another scheme or a path.
  return Object.values(sites).find((site) => new URL(site).host === host) ?? origin;
};

async function getPost({ domain, postID, pageID }: PostPlace) {
  // A place with just postID 7 asks for posts/7, one with just pageID 3 for pages/3.
  const kind = pageID === undefined ? 'posts' : 'pages';
  const response = await requestOpenly(
    `${siteOf(domain)}/wp-json/wp/v2/${kind}/${postID ?? pageID}`,
  );
  // Checked before the body is read, so a missing article gets its own message whatever the server
  // sends with it.
  if (response.status === 404) throw new ServerError('Post not found', 404);
  // Read before the status check because a refusal is built from the answer too.
  const answer = await readJson(response);
  if (!response.ok) throw refusal(response, answer, 'Something went wrong');
  // The cast checks nothing at run time, so each level may be missing, and a missing text becomes
  // an empty string.
  const { title, content } = (answer ?? {}) as { title?: Rendered; content?: Rendered };
  return { title: title?.rendered ?? '', body: content?.rendered ?? '' };
}

/**
 * Both numbers are in the key, since a post and a page of one site may share a number. Without
 * retries a failure reaches the screen at once.
 */
export const usePost = (place: PostPlace) =>
  useQuery({
    queryKey: ['POST', place.domain, place.postID, place.pageID],
    queryFn: () => getPost(place),
    retry: false,
  });

/** The page in which an article is shown, as wide as the phone. */
export const preparePage = (title: string, content: string): string => `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta http-equiv="X-UA-Compatible" content="IE=edge">
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<title>${title}</title>
</head>
<body>
${content}
<style>
body { margin: 16px; font: 17px/1.6 -apple-system, Roboto, sans-serif; color: ${COLORS.textColorMid}; overflow-wrap: break-word; }
h1, h2, h3, h4 { line-height: 1.3; }
img, video, iframe, figure, table { max-width: 100%; }
img, video { height: auto; }
figure { margin: 16px 0; }
figcaption { font-size: 14px; color: ${PALETTE.gray[500]}; }
a { color: ${COLORS.blueDark}; }
</style>
</body>
</html>`;
