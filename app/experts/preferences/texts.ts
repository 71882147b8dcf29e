/*
 * Holds the English texts of the preference form, with the labels and ranges of the times of day
 * taken from timeslotOptions, so that those are written down once. The key types are derived from
 * the same options, and FormTexts from the finished texts.
 */
import { pageTexts } from '../../core/i18n/useTranslate';
import { timeslotOptions } from './timeslots';

/**
 * Each option gives two texts: morning becomes "Morning" and morning-time becomes "8 AM - 11 AM".
 * The cast is needed because Object.fromEntries forgets the exact keys, which FormTexts would then
 * lack.
 */
const slotTexts = Object.fromEntries(
  timeslotOptions.flatMap(({ id, label, range }) => [
    [id, label],
    [`${id}-time`, range],
  ]),
) as Record<SlotText, string>;
type SlotId = (typeof timeslotOptions)[number]['id'];
/**
 * The template spreads over the union, so a new option adds both of its keys here.
 */
type SlotText = SlotId | `${SlotId}-time`;

export const preferenceFormTexts = pageTexts('preferenceForm', {
  preferences: 'Preferences',
  subHeading: 'Share your preferences to help us match you with the right expert.',
  step: 'Step',
  of: 'of',
  chooseTimes: 'Choose your preferred times.',
  timezone: 'Timezone:',
  allSlotsWork: 'All the time slots work for me.',
  howFindExpert: 'How would you like to find your expert?',
  howFindExpertDesc:
    "Choose whether you'd like to select providers yourself or let us reach out to the best matches for you.",
  recommended: 'Recommended',
  autoMatch: 'Auto-Match for Me',
  autoMatchDesc: 'We automatically send your request to top matching providers to save you time.',
  browseChoose: 'Browse & Choose Yourself',
  browseChooseDesc: 'View matching providers and send requests manually.',
  back: 'Back',
  next: 'Next',
  findMatches: 'Find Matches',
  selectA: 'Select a',
  noPreference: 'No preference',
  searchHere: 'Search here...',
  formFieldSpecialization: 'What type of specialization are you looking for in the expert?',
  formFieldLanguage: 'What language should the expert speak?',
  formFieldAge: 'What age group should the expert belong to?',
  formFieldCountry: 'Which country should the expert be from?',
  formFieldGender: 'Do you have a gender preference for the expert?',
  countryFixedFinancialAid: 'Country preference is fixed for financial aid plans.',
  ...slotTexts,
});

export type FormTexts = typeof preferenceFormTexts.english;
