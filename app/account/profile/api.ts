import { type PickedFile, photoOf } from '../../core/files/filePickers';
import { ask, call, post } from '../../core/http/call';
import { sendOnce } from '../../core/http/sendOnce';
import { flag, list, maybe, needed, type Read, record, text } from '../../core/kinds';

const profileCountry = record({ short_code: text, name: text });
export type ProfileCountry = Read<typeof profileCountry>;

/** The account's own data. The server may leave out or empty whatever the user has never told. */
export const profileUser = record({
  name: text,
  email: text,
  /** "+44 7700900123" */
  phone: text,
  img: text,
  gender: text,
  birth_date: text,
  country: maybe(profileCountry),
  timezone: text,
  is_email_verified: flag,
  is_phone_verified: flag,
});
export type ProfileUser = Read<typeof profileUser>;

const basicDetails = record({
  user: needed(profileUser),
  /** What the user may choose from. */
  countries: list(profileCountry, 'short_code'),
});
export type BasicDetails = Read<typeof basicDetails>;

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
  const { user, countries } = basicDetails(await call('/user/basic-details'));
  return { user, countries: countries.filter(({ name }) => name) };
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
export const verifyProfileOTP = sendOnce({
  send: (proof: Contact & { otp: string }) =>
    post('/user/profile/verify-otp', proof, 'Verification failed'),
  find: async (proof) => isProven(proof, (await getUser()).user) || undefined,
});

const digits = (phone: string) => phone.replace(/\D/g, '');
const isProven = (contact: Contact, user: ProfileUser): boolean =>
  'email' in contact
    ? user.is_email_verified && user.email.toLowerCase() === contact.email.toLowerCase()
    : user.is_phone_verified && digits(user.phone) === digits(contact.phone);

const availability = record({ exists: flag });
/** Whether an account goes by this address or number already. */
export const checkUserNameAvailability = async (contact: Contact) =>
  availability.read(await ask('/user/check-user-name', contact, 'Failed to check availability'));
