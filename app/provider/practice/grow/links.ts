import { linkedInOrganizationId } from '../../../core/config/editions';
import { shareTo } from '../../../core/links/shareTo';
import { attribute } from '../htmlAttribute';
import type { ProviderProfileLink } from './api';

const written = encodeURIComponent;

/** A site to which an expert carries the profile's address, or what the expert knows. */
type AddressFor = (link: Omit<ProviderProfileLink, 'id'>) => string;

export const facebook: AddressFor = ({ profile }) => shareTo.facebook(profile);

export const linkedIn: AddressFor = ({ profile }) =>
  `https://www.linkedin.com/shareArticle?mini=true&url=${written(profile)}`;

export const twitter: AddressFor = ({ name, profile }) =>
  shareTo.twitter(profile, `Hey all! I'm now available as ${name} on`);

export const quora: AddressFor = ({ name }) => `https://www.quora.com/search?q=${written(name)}`;

export const reddit: AddressFor = ({ profile }) =>
  `https://www.reddit.com/submit?url=${written(profile)}`;

/** Adds a certification of today to the expert's own page. Months count from 1. */
export const createLinkedInCertificationLink = (
  name: string,
  year: number,
  month: number,
  certificate: string,
): string =>
  [
    'https://www.linkedin.com/profile/add?startTask=CERTIFICATION_NAME',
    `name=${written(name)}`,
    `organizationName=${written('Zevanor')}`,
    `organizationId=${linkedInOrganizationId}`,
    `issueYear=${year}`,
    `issueMonth=${month}`,
    `certUrl=${certificate}`,
  ].join('&');

/** What an expert puts into a web page of their own: a picture that leads to the profile. */
export const linkCode = (profile: string, picture: string): string =>
  `<a href="${attribute(profile)}">${picture}</a>`;
