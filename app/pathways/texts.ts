import { pageTexts } from '../core/i18n/useTranslate';

/** All screens of the feature share them, so that the phone looks them up once. */
export const pathwayTexts = pageTexts('pathway', {
  'todays-plan': "Today's Plan",
  'today-plan': "Today's Plan",
  'complete-daily-wellness-activities': 'Complete your daily wellness activities',
  'boost-profile-get-more-clients': 'Boost Your Profile. Get More Clients',
  'steps-increase-visibility': 'Steps to increase visibility & unlock premium access',
  'your-activities': 'Your Activities',

  points: 'Points',
  'skip-activity': 'Skip Activity',
  'skip-activity-confirm': 'Are you sure you want to skip this activity?',
  no: 'No',
  yes: 'Yes',
  'activity-marked-complete': 'Activity marked as complete!',
  'failed-to-complete-activity': 'Failed to complete activity',
  'unable-to-open-link': 'Unable to open the link. Please try again.',
  'please-try-again': 'Please try again.',

  activity: 'Activity',
  point: 'Point',
  explore: 'Explore',
  'not-interested': 'Not Interested',
});
export type PathwayTexts = typeof pathwayTexts.english;
