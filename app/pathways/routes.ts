/*
 * Lists the screens of the pathways feature as plain data: the name of each, the parameters it
 * takes, and for some the app they belong to or a way of being shown. Each screen is fetched by a
 * require inside a function, so reading the list does not load the module of a screen until that
 * function is called. Several components stand under two names, one for each app, so a change to
 * such a component reaches clients and experts alike.
 */
import { flag, maybe, number, oneOf, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

/**
 * "satisfies" checks the entries against Route, while "as const" keeps names and parameters as
 * literal types that can be derived from the list.
 */
export const pathwaysRoutes = [
  {
    name: 'SelectPathways',
    params: {
      serviceId: number,
      isProvider: maybe(flag),
      backTo: maybe(oneOf('ProviderPathwayActivity')),
    },
    // backTo takes a single word, which is also the name of a route further down; rename that
    // route and the word has to change with it.
    screen: () => require('./choice/SelectPathways').SelectPathways,
  },
  {
    name: 'PathwayActivityList',
    params: { serviceId: maybe(number) },
    screen: () => require('./activities/PathwayActivityList').PathwayActivityList,
  },
  {
    name: 'PathwaysDisabled',
    screen: () => require('./choice/PathwaysDisabled').PathwaysDisabled,
  },
  {
    name: 'AutoOpenActivityScreen',
    as: 'sheet',
    screen: () => require('./featured/AutoOpenActivityScreen').AutoOpenActivityScreen,
  },
  {
    name: 'UserInsights',
    params: { userId: number },
    app: 'provider',
    // Insights, the client's own route below, comes from the same module but takes no userId.
    screen: () => require('./assessments/insights/Insights').UserInsights,
  },
  {
    name: 'AssessmentUserEntryQuesAns',
    params: { entry_id: number },
    app: 'provider',
    // AssessmentEntryQuesAns opens the same component for clients, so both routes must go on
    // giving it entry_id.
    screen: () => require('./assessments/entry/EntryAnswers').EntryAnswers,
  },
  {
    name: 'AssessmentUserEntryReport',
    params: { entry_id: number },
    app: 'provider',
    as: 'sheet',
    screen: () => require('./assessments/entry/EntryReports').EntryReports,
  },
  {
    name: 'AssessmentUserReport',
    params: { entry_id: number, report_id: number },
    app: 'provider',
    // Shared with AssessmentReport of the client app, which passes the same two ids.
    screen: () => require('./assessments/report/Report').Report,
  },
  {
    name: 'ProviderClientPathwayView',
    params: { userId: number, serviceId: maybe(number) },
    app: 'provider',
    screen: () => require('./provider/ProviderClientPathwayView').ProviderClientPathwayView,
  },
  {
    name: 'ProviderPathwayActivity',
    app: 'provider',
    screen: () => require('./provider/ProviderPathwayActivity').ProviderPathwayActivity,
  },
  {
    name: 'ProviderPathwayService',
    app: 'provider',
    screen: () => require('./choice/ProviderPathwayService').ProviderPathwayService,
  },
  {
    name: 'Insights',
    app: 'client',
    screen: () => require('./assessments/insights/Insights').Insights,
  },
  {
    name: 'DeleteAssessmentEntry',
    params: { entry_id: number },
    app: 'client',
    as: 'popup',
    screen: () => require('./assessments/entry/DeleteAssessmentEntry').DeleteAssessmentEntry,
  },
  {
    name: 'AssessmentEntryQuesAns',
    params: { entry_id: number },
    app: 'client',
    screen: () => require('./assessments/entry/EntryAnswers').EntryAnswers,
  },
  {
    name: 'AssessmentEntryReport',
    params: { entry_id: number },
    app: 'client',
    as: 'sheet',
    screen: () => require('./assessments/entry/EntryReports').EntryReports,
  },
  {
    name: 'AssessmentReport',
    params: { entry_id: number, report_id: number },
    app: 'client',
    screen: () => require('./assessments/report/Report').Report,
  },
  {
    name: 'Assessment',
    params: { assessment_name: text, corp_activity_id: maybe(number) },
    app: 'client',
    screen: () => require('./assessments/Assessment').Assessment,
  },
  {
    name: 'PathwayActivity',
    params: { serviceId: maybe(number) },
    app: 'client',
    screen: () => require('./client/PathwayActivity').PathwayActivity,
  },
  {
    name: 'PathwayUserService',
    app: 'client',
    screen: () => require('./choice/PathwayUserService').PathwayUserService,
  },
] as const satisfies readonly Route[];
