import { isProviderEdition } from '../../core/config/editions';
import { call, post } from '../../core/http/call';
import { ServerError } from '../../core/http/errors';
import { orNone } from '../../core/http/orNone';
import { type Page, pageOf } from '../../core/http/pages';
import { path, query } from '../../core/http/path';
import { takeAway } from '../../core/http/takeAway';
import { flag, id, instant, list, maybe, number, type Read, record, text } from '../../core/kinds';

/** One quantity that the assessments of a service score. */
const insightParameter = record({
  id: number,
  name: text,
  description: text,
  range_text: text,
  /** Drawn as the lower and the upper line; not everything that is scored has limits. */
  min_score: maybe(number),
  max_score: maybe(number),
  /** The chart opens on the week, month or year that holds it. */
  last_entry_date: maybe(instant),
});
export type InsightParameter = Read<typeof insightParameter>;

const insightService = record({
  id: number,
  name: text,
  parameter: list(insightParameter, 'id'),
});
export type InsightService = Read<typeof insightService>;

const graphPoint = record({ value: number, created_at: text });
export type GraphPoint = Read<typeof graphPoint>;
const graphPoints = list(graphPoint, 'value');

/** One assessment that was taken. */
const assessmentEntry = record({
  id: number,
  created_at: text,
  assessment_name: text,
  wp_entry_id: maybe(id),
  has_ques_ans: flag,
  /** The client lets their expert read it. */
  provider_shared: flag,
});
export type AssessmentEntry = Read<typeof assessmentEntry>;

/** Without a value where the question was left out. */
const quesAnsPair = record({ label: text, value: text });
export type QuesAnsPair = Read<typeof quesAnsPair>;

const entryReportItem = record({ id: number, entry_id: number, name: text });
export type EntryReportItem = Read<typeof entryReportItem>;

/** One block of a report. */
export const reportParameter = record({
  id: number,
  name: text,
  description: text,
  /** "bar", "line" or "progress_bar"; any other draws no chart. */
  graph_type: text,
  values: graphPoints,
  /** The limits between the low, the middle and the high band, where there are bands. */
  min_score: maybe(number),
  max_score: maybe(number),
  /** The top of the scale, where there is one. */
  high_score: maybe(number),
  high_text: text,
  mid_text: text,
  low_text: text,
});
export type ReportParameter = Read<typeof reportParameter>;

const suggestedPathway = record({
  id: maybe(number),
  name: text,
  img_url: text,
  is_subscribed: flag,
  service_id: number,
  parameter_id: number,
});
export type SuggestedPathway = Read<typeof suggestedPathway>;

const entryReport = record({
  name: text,
  desc: text,
  parameters: list(reportParameter, 'id'),
  /** What this entry scored for each parameter. */
  entry: record({ parameter: list(record({ id: number, value: number }), 'value') }),
  /** Only clients are offered pathways. */
  pathways: list(suggestedPathway),
});
export type EntryReport = Read<typeof entryReport>;

/** Whose results: the signed-in client's own, or those of a client whom their expert looks at. */
export type Whose = { userId?: number };

/** Keys by their first word: a deletion reaches every service, window and report. */
export const assessmentKeys = {
  insights: ({ userId }: Whose = {}) =>
    userId === undefined ? ['insights'] : ['insights', userId],
  graph: (parameterId: number, start: string, end: string, { userId }: Whose = {}) => [
    'parameter-graph-data',
    parameterId,
    start,
    end,
    userId,
  ],
  entries: (serviceId: number, { userId }: Whose = {}) => ['assessment-entries', serviceId, userId],
  answers: (entryId: number) => ['entry', entryId],
  reports: (entryId: number) => ['assessment-entry-report', entryId],
  report: (entryId: number, reportId: number) => ['report', entryId, reportId],
  page: (name: string, activityId?: number) => ['assessment-url', activityId, name],
};

const ofUser = ({ userId }: Whose) =>
  userId === undefined ? '/user/assessment' : path`/assessment/user/${userId}`;
/** An entry's own requests name no client: an expert's app asks elsewhere for them. */
const ofEntry = (entryId: number) =>
  (isProviderEdition ? '/assessment' : '/user/assessment') + path`/entry/${entryId}`;

const insights = record({ services: list(insightService, 'id') });
export const getInsights = async (whose: Whose = {}): Promise<InsightService[]> =>
  (await orNone(insights, call(`${ofUser(whose)}/insights`))).services;

/** The scores between two instants, in the order in which the chart draws them. */
export const getEntryParameterGraphData = async (
  parameterId: number,
  start: string,
  end: string,
  whose: Whose = {},
): Promise<GraphPoint[]> =>
  graphPoints(
    await call(`${ofUser(whose)}/entry/parameter/graph-data`, {
      method: 'POST',
      body: { parameterId, start, end },
    }),
  );

const ENTRIES_PAGE = 20;

/** Pages count from 0. */
export const getEntries = async (
  serviceId: number,
  page: number,
  whose: Whose = {},
): Promise<Page<AssessmentEntry>> =>
  pageOf(
    assessmentEntry,
    'id',
    await call(
      `${ofUser(whose)}/entry${query({ parameter_service_id: serviceId, page, size: ENTRIES_PAGE })}`,
    ),
    ENTRIES_PAGE,
  );

export const deleteEntry = (entryId: number) =>
  takeAway(() => call(ofEntry(entryId), { method: 'DELETE' }));

/** Answers whether the entry is shared now. */
export const setEntryProviderShared = async (entryId: number, provider_shared: boolean) =>
  Boolean(
    await call(`${ofEntry(entryId)}/provider-shared`, {
      method: 'PATCH',
      body: { provider_shared },
    }),
  );

const answers = list(quesAnsPair);
export const getEntryQuesAns = async (entryId: number) =>
  answers(await call(`${ofEntry(entryId)}/ques-ans`));

const reports = list(entryReportItem, 'id');
export const getEntryReports = async (entryId: number) =>
  reports(await call(`${ofEntry(entryId)}/report`));

/** The server has spoken, if only to say nothing: asking it again would keep the user waiting. */
const noAnswer = () => new ServerError('Something went wrong', 200);

export async function getReport(entryId: number, reportId: number): Promise<EntryReport> {
  const report = entryReport.read(await call(ofEntry(entryId) + path`/report/${reportId}`));
  if (!report) throw noAnswer();
  // An expert who subscribed here would do so for themselves.
  return isProviderEdition ? { ...report, pathways: [] } : report;
}

/** Subscribes to a pathway that a report suggests. */
export const subscribeSinglePathway = ({ id, service_id }: SuggestedPathway) =>
  post('/pathway/subscribe-single', { pathwayId: id, serviceId: service_id });

const address = record({ url: text });
/** The address of the page on which an assessment is taken. */
export async function get_assessment_url(name: string, activityId?: number): Promise<string> {
  const answer = address.read(
    // The server writes the word so.
    await call(path`/user/assessments/${name}` + query({ corp_acrtivity: activityId })),
  );
  if (!answer?.url) throw noAnswer();
  return answer.url;
}
