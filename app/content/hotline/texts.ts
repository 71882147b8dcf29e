/*
 * Holds the English wording of the hotline page as short keys with their texts, handed to
 * pageTexts under the name 'hotlinePage', and derives a type from it.
 */
import { pageTexts } from '../../core/i18n/useTranslate';

export const hotlineTexts = pageTexts('hotlinePage', {
  loading: 'Loading hotline',
  hotline: 'Hotline',
  'emergency-support': 'Emergency Support',
  'support-247-assistance': 'Available 24/7 for immediate assistance',
  'current-region': 'Current Region',
  select: 'Select',
  copy: 'Copy',
  'no-phone-available': 'No number available. Please select a country.',
  'swipe-to-call-emergency': 'Swipe to call emergency hotline',
  'swipe-to-call': 'Swipe to Call',
  'select-country': 'Select Country',
  'search-here': 'Search countries or phone numbers...',
  'no-countries-found': 'No countries found',
  'try-different-search': 'Try searching with a different term',
  error: 'Error',
  'no-phone-select-country': 'No phone number available. Please select a country.',
  success: 'Success',
  'phone-copied': 'Phone number copied to clipboard',
  'call-not-supported': 'Call Not Supported',
  'unable-to-initiate-call': 'Unable to initiate call. You can copy the number and dial manually.',
  'copy-number': 'Copy Number',
  ok: 'OK',
});
/**
 * Taken from the texts themselves and not written out a second time, so a key that is added,
 * renamed or dropped above changes the type with it.
 */
export type HotlineTexts = typeof hotlineTexts.english;
