/*
 * Holds the English wording of the pathway screens and registers it under the name 'pathway'.
 * Components pass pathwayTexts to usePageTexts and read the result by key, as in t['focus-area'],
 * so a key has to be changed together with the places that read it. Some wordings have marks to
 * fill in: CompletedActivities replaces {page} and {totalPage} in 'page-of', which makes "Page 2
 * of 5" out of 2 and 5. A wording without a mark would simply lose that number, as replace leaves
 * a text alone when it finds nothing.
 */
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

  all: 'All',
  'your-pathway': 'Your Pathway',
  'focus-area': 'Focus Area',
  'select-key-concern-areas': 'Select the key concern areas for you',
  'choose-focus-area': 'Choose Focus Area',
  'your-stats': 'Your Stats',
  'complete-daily-activity-quelmo-points': 'Complete daily activity & get Quelmo Points',
  'complete-daily-activity-to-get-stats': 'Complete daily activity to get stats',
  'activity-completed': 'Activity Completed',
  'todays-activity': "Today's Activity",
  'quelmo-points': 'Quelmo Points',
  'provider-score': 'Provider Score',
  'your-rank': 'Your Rank',

  'todays-goal': "Today's Goal",
  'todays-goal-sub': 'Few minutes daily to prioritize yourself.',
  'no-task-available-now': 'No task available now',
  'stay-tuned-exciting-activities-are-on-the-way': 'Stay tuned—exciting activities are on the way',
  'view-all': 'View All',
  'tasks-to-boost-your-score': 'Tasks to Boost Your Score',
  'tasks-to-boost-your-score-sub':
    'Your profile rank on Quelmo depends on your provider score. Only premium providers (500+ coins) get referrals to corporate and B2C clients. Complete the activities below to earn points & unlock premium status.',
  'no-task-available-now-provider': 'No task available now.',
  'stay-tuned-exciting-activities-are-on-the-way-provider':
    'Stay tuned—exciting activities are on the way!',

  'your-journey-so-far': 'Your Journey So Far',
  'completed-activities': 'Completed activities',
  prev: 'Prev',
  next: 'Next',
  'page-of': 'Page {page} of {totalPage}',
  'complete-activity-to-get-status': 'Complete activity to get status.',
  'copy-url-open-browser': 'Copy URL to open in browser',
  'open-url': 'Open URL',
  'something-went-wrong-try-again': 'Something went wrong. Try again!',

  'available-services': 'Available Services',
  'choose-a-service-to-get-started': 'Choose a service to get started.',
  'service-label': 'Service',
  'unable-to-load-services': 'Unable to load services',
  'check-connection-try-again': 'Please check your connection and try again',
  'no-services-available': 'No Services Available',
  'services-will-appear-here': 'Services will appear here when they become available',
});
/**
 * Derived from the English texts, so it follows each key that is added or taken out above, and
 * code that reads a key which is gone stops compiling. It is for code that is handed the texts
 * instead of looking them up, such as CompletedActivity and useOpenCompletedActivityHandler.
 */
export type PathwayTexts = typeof pathwayTexts.english;
