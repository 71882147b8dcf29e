import type { LanguagePref } from '../../core/store';
import type { BasicDetails } from './api';
import type { ProfileForm } from './profileForm';

export const NOT_SPECIFIED = 'Not Specified';

/** What the screen says of the account. It follows the editing before anything is saved. */
export const shownProfile = (
  { user, countries }: BasicDetails,
  { country_code, timezone }: ProfileForm,
  language?: LanguagePref,
) => ({
  email: user.email || NOT_SPECIFIED,
  country:
    countries.find(({ short_code }) => short_code === country_code)?.name ??
    user.country?.name ??
    NOT_SPECIFIED,
  timezone: timezone || NOT_SPECIFIED,
  language: language?.display || 'English',
});
export type ShownProfile = ReturnType<typeof shownProfile>;
