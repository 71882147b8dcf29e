import { queryOptions } from '@tanstack/react-query';
import { HOUR } from '../../core/dates/dates';
import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';
import type { Newest } from '../../core/http/saveOver';

/** A health service of the partner. */
export interface VerederService {
  name: string;
  description: string;
  /** By it the server knows which page of the partner to open. */
  url: string;
  icon_image: string;
  background_image: string;
}

/** What the partner knows of the client. The server may keep more in it than the app shows. */
export interface VerederDetails {
  firstName: string;
  lastName: string;
  email: string;
  mobileNumber: string;
  /** "1990-05-05" */
  dateOfBirth: string;
  gender?: string;
}

/** A page of the partner, and the token by which it knows the client. */
export interface VerederLaunch {
  redirectionUrl: string;
  authToken: string;
}

interface Answer<Data> {
  data?: Data | null;
}

export async function getVerederServices(): Promise<VerederService[]> {
  const answer = await call<Answer<VerederService[]>>('/healthcare/vereder/services');
  return listOf(answer?.data, 'name');
}

/** Nothing for a client who has never been with the partner. */
export async function getVerederUserDetails(): Promise<VerederDetails | null> {
  const answer = await call<Answer<VerederDetails>>('/healthcare/vereder');
  return answer?.data ?? null;
}

export const updateVerederUserDetails = (details: Newest<VerederDetails>) =>
  post<unknown>('/healthcare/vereder', details);

export async function getVerederWebViewUrl(serviceUrl: string): Promise<VerederLaunch> {
  // It may be a path of several pieces.
  const pieces = serviceUrl.split('/').map((piece) => piece && path`${piece}`);
  const launch = await call<VerederLaunch>(`/healthcare/vereder/${pieces.join('/')}`);
  if (!launch?.redirectionUrl) throw new Error('Something went wrong');
  return launch;
}

export const servicesQuery = queryOptions({
  queryKey: ['verederServices'],
  queryFn: getVerederServices,
  staleTime: HOUR,
});

export const detailsQuery = queryOptions({
  queryKey: ['verederUserDetails'],
  queryFn: getVerederUserDetails,
});
