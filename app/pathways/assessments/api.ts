import { isProviderEdition } from '../../core/config/editions';
import { arrive, takeAway } from '../../core/http/arrive';
import { call, post } from '../../core/http/call';
import { ServerError } from '../../core/http/errors';
import { listOf } from '../../core/http/listOf';
import type { Page } from '../../core/http/pages';
import { path, query } from '../../core/http/path';

/** One quantity that the assessments of a service score. */
export interface InsightParameter {
  id: number;
  name: string;
  description?: string | null;
  range_text?: string | null;
  /** Drawn as the lower and the upper line; not everything that is scored has limits. */
  min_score?: number | null;
  max_score?: number | null;
  /** The chart opens on the week, month or year that holds it. */
  last_entry_date?: string | null;
}

export interface InsightService {
  id: number;
  name: string;
  parameter: InsightParameter[];
}

export interface GraphPoint {
  value: number;
  created_at: string;
}

/** One assessment that was taken. */
export interface AssessmentEntry {
  id: number;
  created_at: string;
  assessment_name: string;
  wp_entry_id?: number | string | null;
  has_ques_ans?: boolean;
  /** The client lets their expert read it. */
  provider_shared?: boolean;
}

export interface QuesAnsPair {
  label?: string | null;
  /** Nothing, where the question was left out. */
  value?: string | null;
}

export interface EntryReportItem {
  id: number;
  entry_id: number;
  name: string;
}

/** One block of a report. */
export interface ReportParameter {
  id: number;
  name: string;
  description?: string | null;
  /** "bar", "line" or "progress_bar"; any other draws no chart. */
  graph_type?: string | null;
  values: GraphPoint[];
  /** The limits between the low, the middle and the high band, where there are bands. */
  min_score?: number | null;
  max_score?: number | null;
  /** The top of the scale, where there is one. */
  high_score?: number | null;
  high_text?: string | null;
  mid_text?: string | null;
  low_text?: string | null;
}

export interface SuggestedPathway {
  id: number;
  name: string;
  img_url?: string | null;
  is_subscribed: boolean;
  service_id: number;
  parameter_id: number;
}

export interface EntryReport {
  name: string;
  desc?: string | null;
  parameters: ReportParameter[];
  /** What this entry scored for each parameter. */
  entry: { parameter: { id: number; value: number }[] };
  /** Only clients are offered pathways. */
  pathways: SuggestedPathway[];
}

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

export async function getInsights(whose: Whose = {}): Promise<InsightService[]> {
  const answer = await call<{ services?: InsightService[] | null }>(`${ofUser(whose)}/insights`);
  return listOf(answer?.services, 'id').map((service) => ({
    ...service,
    parameter: listOf(service.parameter, 'id'),
  }));
}

/** The scores between two instants, in the order in which the chart draws them. */
export const getEntryParameterGraphData = async (
  parameterId: number,
  start: string,
  end: string,
  whose: Whose = {},
): Promise<GraphPoint[]> =>
  listOf(
    await call<GraphPoint[]>(`${ofUser(whose)}/entry/parameter/graph-data`, {
      method: 'POST',
      body: { parameterId, start, end },
    }),
    'value',
  );

const ENTRIES_PAGE = 20;

/** Pages count from 0. */
export async function getEntries(
  serviceId: number,
  page: number,
  whose: Whose = {},
): Promise<Page<AssessmentEntry>> {
  const answer = await call<AssessmentEntry[]>(
    `${ofUser(whose)}/entry${query({ parameter_service_id: serviceId, page, size: ENTRIES_PAGE })}`,
  );
  return { rows: listOf(answer, 'id'), isLast: (answer?.length ?? 0) < ENTRIES_PAGE };
}

export const deleteEntry = (entryId: number) =>
  takeAway(() => call(ofEntry(entryId), { method: 'DELETE' }));

/** Answers whether the entry is shared now. Said twice it is the same, so a lost answer is asked for again. */
export async function setEntryProviderShared(entryId: number, provider_shared: boolean) {
  const send = () =>
    call(`${ofEntry(entryId)}/provider-shared`, { method: 'PATCH', body: { provider_shared } });
  return Boolean(await send().catch(send));
}

export const getEntryQuesAns = async (entryId: number) =>
  listOf(await call<QuesAnsPair[]>(`${ofEntry(entryId)}/ques-ans`));

export const getEntryReports = async (entryId: number) =>
  listOf(await call<EntryReportItem[]>(`${ofEntry(entryId)}/report`), 'id');

/** The server has spoken, if only to say nothing: asking it again would keep the user waiting. */
const noAnswer = () => new ServerError('Something went wrong', 200);

export async function getReport(entryId: number, reportId: number): Promise<EntryReport> {
  const report = await call<Partial<EntryReport>>(ofEntry(entryId) + path`/report/${reportId}`);
  if (!report) throw noAnswer();
  return {
    name: report.name ?? '',
    desc: report.desc,
    parameters: listOf(report.parameters, 'id').map((block) => ({
      ...block,
      values: listOf(block.values, 'value'),
    })),
    entry: { parameter: listOf(report.entry?.parameter, 'value') },
    // An expert who subscribed here would do so for themselves.
    pathways: isProviderEdition ? [] : listOf(report.pathways),
  };
}

/** Subscribes to a pathway that a report suggests. The report tells, too, whether that has arrived. */
export const subscribeSinglePathway = (
  { id, service_id }: SuggestedPathway,
  entryId: number,
  reportId: number,
) =>
  arrive(
    () => post('/pathway/subscribe-single', { pathwayId: id, serviceId: service_id }),
    async () => {
      const { pathways } = await getReport(entryId, reportId);
      return pathways.some((one) => one.id === id && one.is_subscribed);
    },
  );

/** The address of the page on which an assessment is taken. */
export async function get_assessment_url(name: string, activityId?: number): Promise<string> {
  const answer = await call<{ url?: string | null }>(
    // The server writes the word so.
    path`/user/assessments/${name}` + query({ corp_acrtivity: activityId }),
  );
  if (!answer?.url) throw noAnswer();
  return answer.url;
}
