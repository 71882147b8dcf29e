/*
 * Declares the fitness home's texts, shared by the component and its section list.
 */
import { pageTexts } from '../../core/i18n/useTranslate';

export const fitnessTexts = pageTexts('fitness', {
  'chat-tagLine-fitness': 'Get Emotional Care & Counseling',
  trackers: 'Trackers',
  calories: 'Calories',
  water: 'Water',
  weight: 'Weight',
  sleep: 'Sleep',
  bmi: 'BMI',
  steps: 'Steps',
  'plan-card-head-fitness': 'Want to get fit or lose weight?',
  'plan-card-sub-fitness':
    'Achieve your fitness goals with personalized Dietitian & Fitness training',
});
/**
 * Derived from the object, so a key added above is known to `sectionsOf` at once.
 */
export type FitnessTexts = typeof fitnessTexts.english;
