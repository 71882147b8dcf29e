/*
 * Holds the English texts of the mind home, which its component reads by token.
 */
import { pageTexts } from '../../core/i18n/useTranslate';

/**
 * The tokens are the keys that MindQuelmo looks up, so renaming one means changing it there, too.
 * The wording can change without touching the component.
 */
export const mindTexts = pageTexts('mindQuelmo', {
  'emotional-tag': 'Get Emotional Care & Coaching',
  'free-session': 'Get a free session from our Listeners',
  'guide-problem': 'We are here to guide you through any problems that you might face.',
  'self-care': 'Self Care',
  'self-sub': 'Mindfulness, Exercises & more',
  sessions: 'Sessions',
  'sessions-sub': 'Upcoming, Past Sessions',
  journal: 'Journal',
  'journal-sub': 'Your daily diary',
  community: 'Community',
  'community-sub': 'Connect with peers',
  'emotional-test': 'Emotional Well-being Test',
  'suffer-cond': 'Check if you are suffering from any condition',
  donate: 'Donate',
  'support-quelmo-foundation-mission': "Support Quelmo Foundation's mission",
  'pro-help': 'Need Profession Help? Buy a session',
  'help-licensed': 'Get help from licensed therapists at affordable and lowest cost.',
});
