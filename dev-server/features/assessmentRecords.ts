/*
 * Turns stored assessment entries into the records that the app reads: insights, lists, answers,
 * reports and graph points. A writer is made for one request and fixes the language for everything
 * it writes. Scores are not stored but worked out from the answers by scoreOf, and the lists of
 * entries are expected latest first, as taken keeps them.
 */
import type { Sent } from '../../app/core/kinds';
import type {
  AssessmentEntry,
  EntryReport,
  GraphPoint,
  InsightService,
  QuesAnsPair,
} from '../../app/pathways/assessments/api';
import { ANSWERS, type Parameter, parameters, type Words } from '../care/assessmentCatalogue.ts';
import { pathwaySeeds } from '../care/pathwayCatalogue.ts';
import { refuse } from '../refusal.ts';
import { scoreOf, type Taken } from './assessmentWorld.ts';
import { writer as pathwayWriter } from './pathwayWorld.ts';

/** In UTC, without saying so. */
const stamp = (at: number) => new Date(at).toISOString().slice(0, 19);

/**
 * Entries come latest first and graphs run the other way, hence the reversal. It works on the new
 * array that flatMap made, so the caller's list keeps its order.
 */
const pointsOf = (entries: Taken[], parameter: number): GraphPoint[] =>
  entries
    .flatMap((entry) => {
      // Undefined means that the assessment has no question on this parameter. A score of 0 is a
      // real point and must stay.
      const value = scoreOf(entry, parameter);
      return value === undefined ? [] : [{ value, created_at: stamp(entry.at) }];
    })
    .reverse();

/**
 * Both ends belong to the range. A date that cannot be parsed becomes NaN, every comparison with
 * it fails, and the result is empty.
 */
export const pointsBetween = (entries: Taken[], parameter: number, start: string, end: string) =>
  pointsOf(
    entries.filter(({ at }) => at >= Date.parse(start) && at <= Date.parse(end)),
    parameter,
  );

/** The records as the app gets them, in the language that it names. */
export function writer(request: Request) {
  const language = request.headers.get('accept-language') ?? 'en';
  // Only the exact value "de" picks the second wording; anything else, "de-DE" included, gets the
  // first.
  const text = (words: Words) => words[language === 'de' ? 1 : 0];
  const { service: serviceIn, pathway: pathwayIn } = pathwayWriter(request, language);
  const block = (entries: Taken[]) => (parameter: Parameter) => {
    // Naming service_id, range and pathway here keeps them out of limits, and so out of the record
    // that is spread below.
    const { id, name, about, low, mid, high, service_id, range, pathway, ...limits } = parameter;
    return {
      id,
      name: text(name),
      description: about && text(about),
      ...limits,
      low_text: text(low),
      mid_text: mid && text(mid),
      high_text: text(high),
      values: pointsOf(entries, id).slice(-8),
    };
  };
  return {
    text,
    insights(entries: Taken[]): Sent<InsightService[]> {
      const scored = parameters.flatMap((parameter) => {
        // The first match is the latest one because of the order of the entries. A parameter that
        // was never scored drops out.
        const latest = entries.find((entry) => scoreOf(entry, parameter.id) !== undefined);
        return latest ? [{ parameter, latest }] : [];
      });
      // The Set leaves one of each service, in the order in which the parameters first name them,
      // so a service without any score does not appear.
      return [...new Set(scored.map(({ parameter }) => parameter.service_id))].map((service) => ({
        id: service,
        name: serviceIn(service).service_name,
        parameter: scored
          .filter(({ parameter }) => parameter.service_id === service)
          .map(({ parameter: { id, name, about, range, min_score, max_score }, latest }) => ({
            id,
            name: text(name),
            description: about && text(about),
            range_text: text(range),
            min_score,
            max_score,
            last_entry_date: stamp(latest.at),
          })),
      }));
    },
    entry: ({ id, at, assessment, isShared, onPaper }: Taken): Sent<AssessmentEntry> => ({
      id,
      created_at: stamp(at),
      assessment_name: text(assessment.name),
      has_ques_ans: !onPaper,
      provider_shared: isShared,
    }),
    // Questions and answers belong together by position alone. For entries on paper the answers
    // exist only to give a score, so none are shown.
    answers: ({ assessment, answers, onPaper }: Taken): Sent<QuesAnsPair[]> =>
      onPaper
        ? []
        : assessment.questions.map((question, n) => ({
            label: text(question.text),
            value: text(ANSWERS[answers[n] ?? 0] as Words),
          })),
    // Without chosen, the report has no pathways. An empty list is different: pathways are then
    // offered, each marked as not subscribed. Only a score above the lowest possible one brings an
    // offer.
    report(
      entry: Taken,
      reportId: number,
      known: Taken[],
      { chosen }: { chosen?: number[] },
    ): Sent<EntryReport> {
      const report = entry.assessment.reports.find(({ id }) => id === reportId);
      if (!report) throw refuse(404, 'This report does not exist');
      // Later entries are left out, so an old report shows the course up to its own day: one from
      // 30 days ago has no point from last week.
      const until = known.filter(({ at }) => at <= entry.at);
      const scores = parameters
        .filter(({ id }) => report.parameters.includes(id))
        .map((parameter) => ({ parameter, value: scoreOf(entry, parameter.id) ?? 0 }));
      return {
        name: text(report.name),
        desc: report.about && text(report.about),
        parameters: scores.map(({ parameter }) => block(until)(parameter)),
        entry: { parameter: scores.map(({ parameter: { id }, value }) => ({ id, value })) },
        pathways:
          chosen &&
          scores
            .filter(({ parameter, value }) => value > parameter.min_score)
            .flatMap(({ parameter }) =>
              pathwaySeeds
                .filter(({ id }) => id === parameter.pathway)
                .map((seed) => ({
                  ...pathwayIn(seed),
                  service_id: seed.service_id,
                  parameter_id: parameter.id,
                  is_subscribed: chosen.includes(seed.id),
                })),
            ),
      };
    },
  };
}
