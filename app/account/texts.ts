import { pageTexts } from '../core/i18n/useTranslate';

export const confirmLogoutTexts = pageTexts('confirmLogout', {
  'want-logout': 'Do you want to logout?',
  cancel: 'Cancel',
  logout: 'Logout',
});

export const deleteAccountTexts = pageTexts('deleteAccount', {
  'delete-account': 'Delete Account',
  'delete-text':
    'You are about to delete your account. Please be aware that this action is permanent and cannot be reversed. In case you have any queries mail us at',
  cancel: 'Cancel',
  continue: 'Continue',
});
