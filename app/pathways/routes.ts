import type { Route } from '../core/navigation/route';

export const pathwaysRoutes = [
  { name: 'SelectPathways' },
  { name: 'PathwayActivityList' },
  { name: 'PathwaysDisabled' },
  { name: 'AutoOpenActivityScreen', as: 'sheet' },
  { name: 'UserInsights', app: 'provider' },
  { name: 'AssessmentUserEntryQuesAns', app: 'provider' },
  { name: 'AssessmentUserEntryReport', app: 'provider', as: 'sheet' },
  { name: 'AssessmentUserReport', app: 'provider' },
  { name: 'ProviderClientPathwayView', app: 'provider' },
  { name: 'ProviderPathwayActivity', app: 'provider' },
  { name: 'ProviderPathwayService', app: 'provider' },
  { name: 'Insights', app: 'client' },
  { name: 'DeleteAssessmentEntry', app: 'client', as: 'popup' },
  { name: 'AssessmentEntryQuesAns', app: 'client' },
  { name: 'AssessmentEntryReport', app: 'client', as: 'sheet' },
  { name: 'AssessmentReport', app: 'client' },
  { name: 'Assessment', app: 'client' },
  { name: 'PathwayActivity', app: 'client' },
  { name: 'PathwayUserService', app: 'client' },
] as const satisfies readonly Route[];
