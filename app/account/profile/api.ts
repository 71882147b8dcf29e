import { arrive } from '../../core/http/arrive';
import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { type PickedFile, photoOf } from '../../ui/filePickers';

export interface ProfileCountry {
  short_code: string;
  name: string;
}

/** The account's own data. The server may leave out or empty whatever the user has never told. */
export interface ProfileUser {
  name?: string | null;
  email?: string | null;
  /** "+44 7700900123" */
  phone?: string | null;
  img?: string | null;
  gender?: string | null;
  birth_date?: string | null;
  country?: ProfileCountry | null;
  timezone?: string | null;
  is_email_verified?: boolean;
  is_phone_verified?: boolean;
}

export interface BasicDetails {
  user: ProfileUser;
  /** What the user may choose from. */
  countries: ProfileCountry[];
}

/** Only what has changed. */
export interface ProfileUpdate {
  name?: string;
  birthDate?: string;
  gender?: string;
  timezone?: string;
  countryCode?: string;
}

/** What a code proves to be the user's own. */
export type Contact = { email: string } | { phone: string };

/** Shown and stored alike. */
export const genders = ['Male', 'Female', 'Rather not say'] as const;

export const profileKey = ['user'];

export async function getUser(): Promise<BasicDetails> {
  const answer = await call<Partial<BasicDetails>>('/user/basic-details');
  if (!answer?.user || !Array.isArray(answer.countries)) throw new Error('Something went wrong');
  return {
    user: answer.user,
    countries: listOf(answer.countries, 'short_code').filter(({ name }) => name),
  };
}

const FAILED = 'something went wrong';

export async function updateUserData(update: ProfileUpdate): Promise<void> {
  await post('/user/update-user-details', update, FAILED);
}

export async function updateUserImage(picture: PickedFile): Promise<void> {
  const photo = photoOf(picture);
  const form = new FormData();
  form.append('imageData', photo.blob, photo.name);
  await post('/user/update-user-image', form, FAILED);
}

export const sendProfileOTP = (contact: Contact) =>
  post('/user/profile/send-otp', contact, 'Failed to send OTP');

/** A code is taken once. When the answer to it gets lost, the profile tells whether it was. */
export const verifyProfileOTP = (contact: Contact, otp: string) =>
  arrive(
    () => post('/user/profile/verify-otp', { ...contact, otp }, 'Verification failed'),
    async () => isProven(contact, (await getUser()).user),
  );

const isProven = (contact: Contact, user: ProfileUser): boolean =>
  'email' in contact
    ? user.is_email_verified === true && user.email === contact.email
    : user.is_phone_verified === true && user.phone === contact.phone;

/** Whether an account goes by this address or number already. */
export const checkUserNameAvailability = (contact: Contact) =>
  post<{ exists?: boolean }>('/user/check-user-name', contact, 'Failed to check availability');
