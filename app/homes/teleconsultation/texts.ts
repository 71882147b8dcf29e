/*
 * Holds the English texts of both teleconsultation homes under one page name, and derives from
 * them the type by which the tools and the offer take their texts. A token renamed here stops
 * compiling wherever the old one is still read.
 */
import { pageTexts } from '../../core/i18n/useTranslate';

export const teleconsultationTexts = pageTexts('teleconsultationHomepage', {
  'teleconsultation-tag': 'Connect with Specialists Remotely',
  'quick-tools': 'Quick Tools',
  heartbeat: 'Heartbeat',
  'medical-records': 'Medical Records',
  'prescription-refill': 'Prescription Refill',
  'health-reports': 'Health Reports',
  'body-assessment': 'Body Assessment',
  'emergency-help': 'Emergency Help',
  trackers: 'Trackers',
  water: 'Water',
  spo2: 'SpO2',
  'blood-pressure': 'Blood Pressure',
  'body-temperature': 'Body Temperature',
  glucose: 'Glucose',
  weight: 'Weight',
  'help-teleconsult': 'Need Help? Book a consultation.',
  'help-teleconsult-sub':
    'Consult with licensed doctors via video or chat for medical advice, prescriptions, and follow-up care.',
  'how-works': 'How it works',
});
/**
 * Follows the English texts, so a token added above is part of it at once.
 */
export type TeleconsultationTexts = typeof teleconsultationTexts.english;
