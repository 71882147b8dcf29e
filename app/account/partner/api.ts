import { queryOptions } from '@tanstack/react-query';
import { HOUR } from '../../core/dates/dates';
import { call, post } from '../../core/http/call';
import { orNone } from '../../core/http/orNone';
import type { Newest } from '../../core/http/saveOver';
import { filled, kind, list, needed, type Read, record, text } from '../../core/kinds';

/** A health service of the partner. */
const verederService = record({
  name: text,
  description: text,
  /** By it the server knows which page of the partner to open. */
  url: text,
  icon_image: text,
  background_image: text,
});
export type VerederService = Read<typeof verederService>;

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
const verederLaunch = record({ redirectionUrl: needed(filled), authToken: text });
export type VerederLaunch = Read<typeof verederLaunch>;

const services = record({ data: list(verederService, 'name') });
export const getVerederServices = async (): Promise<VerederService[]> =>
  services(await call('/healthcare/vereder/services')).data;

const detailsKey = ['verederUserDetails'];

/** All of it goes back with the next change. */
const ofDetails = kind<VerederDetails | null>(
  (answer) => (answer as { data?: VerederDetails }).data ?? undefined,
  () => null,
);
/** Nothing for a client who has never been with the partner. */
export const getVerederUserDetails = () =>
  orNone(ofDetails, call('/healthcare/vereder'), detailsKey);

export const updateVerederUserDetails = (details: Newest<VerederDetails>) =>
  post('/healthcare/vereder', details);

/** The address is the server's own, which may hold several pieces and a query. */
export const getVerederWebViewUrl = async (serviceUrl: string): Promise<VerederLaunch> =>
  verederLaunch(await call(`/healthcare/vereder/${serviceUrl}`));

export const servicesQuery = queryOptions({
  queryKey: ['verederServices'],
  queryFn: getVerederServices,
  staleTime: HOUR,
});

export const detailsQuery = queryOptions({
  queryKey: detailsKey,
  queryFn: getVerederUserDetails,
});
