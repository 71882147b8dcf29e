import { call } from '../../../core/http/call';
import { ServerError } from '../../../core/http/errors';
import { path } from '../../../core/http/path';
import { list, number, type Read, record, text } from '../../../core/kinds';
import type { Id } from '../../../core/store';

/** An expert's public page for one service. */
const profileLink = record({ id: number, name: text, profile: text });
export type ProviderProfileLink = Read<typeof profileLink>;
const profileLinks = list(profileLink, 'id');

/** Of all experts; with the expert's id behind it, of that one. Stale once a profile is shown or hidden. */
export const profileLinksKey = ['provider-profiles'];

export const isUnlisted = (error: unknown): error is ServerError =>
  error instanceof ServerError && error.statusCode === 404;

export async function fetchProviderProfiles(userId: Id): Promise<ProviderProfileLink[]> {
  try {
    return profileLinks(await call(path`/provider/profiles/${userId}`));
  } catch (error) {
    if (!isUnlisted(error)) throw error;
    throw new ServerError('Profile is not found. Please make sure your profile is listed.', 404);
  }
}
