import { call } from '../../../core/http/call';
import { ServerError } from '../../../core/http/errors';
import { listOf } from '../../../core/http/listOf';
import { path } from '../../../core/http/path';
import type { Id } from '../../../core/store';

/** An expert's public page for one service. */
export interface ProviderProfileLink {
  id: number;
  name: string;
  profile?: string | null;
}

/** Of all experts; with the expert's id behind it, of that one. Stale once a profile is shown or hidden. */
export const profileLinksKey = ['provider-profiles'];

export const isUnlisted = (error: unknown): error is ServerError =>
  error instanceof ServerError && error.statusCode === 404;

export async function fetchProviderProfiles(userId: Id): Promise<ProviderProfileLink[]> {
  try {
    const links = await call<ProviderProfileLink[]>(path`/provider/profiles/${userId}`);
    if (!links) throw new Error('Something went wrong');
    return listOf(links, 'id');
  } catch (error) {
    if (!isUnlisted(error)) throw error;
    throw new ServerError('Profile is not found. Please make sure your profile is listed.', 404);
  }
}
