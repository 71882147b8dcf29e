/*
 * Holds the English wording of the account pages, one group for each page. A group goes to
 * `pageTexts` together with its page name, and its keys are the tokens that stand for the texts.
 */
import { pageTexts } from '../core/i18n/useTranslate';

export const deleteAccountTexts = pageTexts('deleteAccount', {
  'delete-account': 'Delete Account',
  'delete-text':
    'You are about to delete your account. Please be aware that this action is permanent and cannot be reversed. In case you have any queries mail us at',
  cancel: 'Cancel',
  continue: 'Continue',
});

export const accountMenuTexts = pageTexts('profile', {
  account: 'Account',
  insights: 'Insights',
  appointments: 'Appointments',
  language: 'Language',
  'subscription-billing': 'Subscription & Billing',
  billing: 'Billing',
  'buy-plan': 'Buy Plan',
  'invite-code': 'Invite Code',
  'refer-a-friend': 'Refer a Friend',
  actions: 'Actions',
  support: 'Support',
  feedback: 'Feedback',
  logout: 'Logout',
  'danger-zone': 'Danger Zone',
  'delete-account': 'Delete account',
  terms: 'Terms',
  'privacy-policy': 'Privacy Policy',
  refunds: 'Refunds',
});
/**
 * Derived from the English texts, so a key added to the menu group or removed from it changes this
 * union too, and code that names a lost token stops compiling.
 */
export type AccountMenuToken = keyof typeof accountMenuTexts.english;

export const rateUsTexts = pageTexts('rateUs', {
  'rate-us': 'Rate Us:',
  'rate-text': 'Please share what you think about us:',
  'rate-bad': 'Apologies! Let us know your concerns',
  'rate-good': 'Yay!! Would love your rating on App/ Play store!',
  later: 'Later',
  submit: 'Submit',
});
