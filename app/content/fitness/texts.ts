/*
 * Registers the English words of the fitness page under the name `fitness` and derives the type of
 * their keys. The page looks words up by these keys, and the tables refer to them.
 */
import { pageTexts } from '../../core/i18n/useTranslate';

export const fitnessTexts = pageTexts('fitness', {
  'chat-tagLine-fitness': 'Get Emotional Care & Counseling',
  calories: 'Calories Tracker',
  water: 'Water',
  'calories-burned': 'Calories Burned',
  weight: 'Weight',
  sleep: 'Sleep',
  'diet-plan': 'Diet Plan',
  bmi: 'BMI',
  discover: 'Discover',
  'q&a': 'Q n A',
  tips: 'Tips',
  stories: 'Stories',
  'top-10': 'Top 10',
  articles: 'Articles',
  'article-one': 'Cardio or weights: what suits you?',
  'article-two': 'How to start exercising, and go on',
  'article-three': 'Five common mistakes when losing weight',
  'article-four': 'What to eat before and after a workout',
  'article-five': 'Why a daily walk is worth more than you think',
  'article-six': 'Interval training in twelve minutes',
  'plan-card-head-fitness': 'Want to get fit or lose weight?',
  'plan-card-sub-fitness':
    'Achieve your fitness goals with personalized Dietitian & Fitness training',
});
/**
 * Follows the keys above, so a table row whose token has no text does not compile.
 */
export type FitnessToken = keyof typeof fitnessTexts.english;
