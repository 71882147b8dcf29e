import { pageTexts } from '../core/i18n/useTranslate';

export const confirmLogoutTexts = pageTexts('confirmLogout', {
  'want-logout': 'Do you want to logout?',
  cancel: 'Cancel',
  logout: 'Logout',
});
