/*
 * Declares the English texts of the homes' header, cards and wellbeing page, each group under a
 * page name of its own. A text is found by its page and its token, so both are keys that readers
 * depend on, while the wording can change freely.
 */
import { pageTexts } from '../core/i18n/useTranslate';

export const welcomeHeaderTexts = pageTexts('welcomeHeader', {
  'chat-main': 'Chat with us now...',
  'head-greet-morning': 'Good Morning',
  'head-greet-afternoon': 'Good Afternoon',
  'head-greet-evening': 'Good Evening',
  hi: 'Hey',
});

export const commonTexts = pageTexts('common', { more: 'More' });

/**
 * The line breaks belong to the texts: "Water\nTracker" puts the second word on a new line, and a
 * label without one is left to wrap by itself.
 */
export const homeTexts = pageTexts('home', {
  'chat-tagLine-home': 'Emotional Care, Guidance, Health Coaching',
  'water-tracker': 'Water\nTracker',
  'blood-pressure': 'Blood\nPressure',
  'diabetes-tracker': 'Diabetes\nTracker',
  'weight-tracker': 'Weight\nTracker',
  'sleep-tracker': 'Sleep\nTracker',
  'diet-planner': 'Diet\nPlanner',
  challenges: 'Challenges',
  'program-comp-head': 'Zevanor Programs',
  'program-comp-text': 'Improve your mental and physical wellbeing whenever and wherever you want.',
  'care-head': 'Care Plans',
  'care-text':
    'Emotional wellbeing, Diabetes, Yoga, PCOS, nutrition or fitness plans to support you',
  'care-button': 'Get Plans',
  'challenges-text': 'Exciting challenges like stepathon and more.',
  'challenges-button': 'Explore',
});
/**
 * Lets a component take these texts as a prop with the tokens checked.
 */
export type HomeTexts = typeof homeTexts.english;

/** Of the pathways' texts, those that the home shows. */
export const pathwayCardTexts = pageTexts('pathway-card', {
  tasks: 'Tasks',
  'choose-expert-pathway-now': 'Choose an expert designed pathway now! ',
});

/**
 * Tokens count within their page only: `how-works` here and in the teleconsultation texts are two
 * entries, and a change to one leaves the other.
 */
export const emotionalWellBeingTexts = pageTexts('emotionalWellBeing', {
  explore: 'Explore',
  'self-care': 'Self Care',
  meditation: 'Meditation',
  sessions: 'Sessions',
  assessments: 'Assessments',
  journal: 'Journal',
  'emotional-tag': 'Get Emotional Care & Coaching',
  'ai-stress-tracker': 'AI Stress Tracker',
  'help-therapy': 'Need Help? Book a therapy session.',
  'help-therapy-sub': 'Get help from licensed therapists to guide you through your problems',
  'how-works': 'How it works',
});
