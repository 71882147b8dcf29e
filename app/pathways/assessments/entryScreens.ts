import { isProviderEdition } from '../../core/config/editions';

/** The screens of an entry have names of their own in the experts' app. */
export const ENTRY_SCREENS = isProviderEdition
  ? ({
      answers: 'AssessmentUserEntryQuesAns',
      reports: 'AssessmentUserEntryReport',
      report: 'AssessmentUserReport',
    } as const)
  : ({
      answers: 'AssessmentEntryQuesAns',
      reports: 'AssessmentEntryReport',
      report: 'AssessmentReport',
    } as const);
