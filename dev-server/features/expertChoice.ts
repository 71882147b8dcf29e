/*
 * Leads a client from answers about the wanted expert to invitations. Nearly all routes go through
 * searchFor, which checks the role and the service and returns the client's search; handlers keep
 * their results by changing that object, so it has to be the stored one. Answers must be saved
 * before the list of experts opens. Inviting by hand and by itself end in the same helper, which
 * marks the expert as invited and sends the request.
 */
import type { Sent } from '../../app/core/kinds';
import type {
  createPreferences,
  fetchFinancialAidStatus,
  fetchServiceDisplayName,
} from '../../app/experts/api';
import type {
  ClientTimeslot,
  ExpertList,
  PreferenceAnswers,
  PreferenceField,
  PreferenceFormSchema,
  ProviderSummary,
  SavedPreferences,
} from '../../app/experts/records';
import { type AnswerTo, type Api, done, type SignedIn } from '../api.ts';
import { experts as allExperts, type Expert } from '../care/experts.ts';
import { matchesOf, type Search, searchBy, searchOf } from '../care/matching.ts';
import { planOf } from '../care/orders.ts';
import { isQuestion, questionsOf } from '../care/questions.ts';
import { averageOf, reviews } from '../care/reviews.ts';
import { serviceOf } from '../care/services.ts';
import { refuse } from '../refusal.ts';
import { fields, id, listOf, moment, number, oneOf, record, text, zone } from '../shape.ts';
import { DAY, HOUR } from '../times.ts';
import type { World } from '../world.ts';
import { userRecord } from './chatWorld.ts';
import { askExpert } from './clientRequests.ts';

/** So many experts are asked at a time when requests go out by themselves. */
const ASKED_AT_ONCE = 2;

type Who = SignedIn & { world: World };

/**
 * A number that is NaN, from a missing or malformed id, is in no expert's services and so ends as
 * an unknown service.
 */
const isOffered = (serviceId: number) =>
  allExperts.some(({ services }) => services.includes(serviceId));

/** The client's search for an expert of this service. */
function searchFor({ me, world }: Who, serviceId: string | undefined): Search {
  if (me.role !== 'client') throw refuse(403, 'Only clients look for an expert');
  if (!isOffered(Number(serviceId))) throw refuse(404, 'This service does not exist');
  return searchOf(world, me.id, Number(serviceId));
}

/** A client finds an expert: by answers to a few questions, and by whom they then invite. */
export function experts(api: Api): void {
  wishes(api);
  hours(api);
  offers(api);
}

/**
 * Compares as text, so that 3 and "3" pick the same option. It gives undefined where no option
 * fits, which answersTo uses as its test of validity.
 */
const nameIn = ({ options }: PreferenceField, value: unknown) => {
  const option = options.find((one) => String(one.value) === String(value));
  return option && (option.label || option.name);
};

/** The answers that the service's questions take; apps also answer some that it does not ask. */
function answersTo(questions: PreferenceField[], given: Record<string, unknown>) {
  // Answers are collected in a new object and returned at the end, so one bad answer refuses the
  // whole request and leaves the saved ones as they were.
  const answers: PreferenceAnswers = {};
  for (const [name, answer] of Object.entries(given)) {
    if (!isQuestion(name)) throw refuse(400, `"${name}" is no question`);
    const question = questions.find((one) => one.name === name);
    // A known question that this service does not ask is dropped without an error, while an
    // unknown name is refused above.
    if (!question) continue;
    const values = [answer].flat();
    // A list is right for a "multiple" question and a single value for the others. The length
    // matters because every() is true of an empty list, so [] would otherwise pass as an answer.
    const isFit = Array.isArray(answer) === (question.type === 'multiple') && values.length > 0;
    if (!isFit || !values.every((value) => nameIn(question, value))) {
      throw refuse(400, `This is no answer to "${name}"`);
    }
    answers[name] = answer as PreferenceAnswers[string];
  }
  return answers;
}

function wishes(api: Api): void {
  api.on('GET /preference/form/service/:id', ({ params, ...who }): PreferenceFormSchema => {
    const { service_id } = searchFor(who, params.id);
    const { name, role } = serviceOf(service_id);
    return { service: name, serviceRole: role, fields: questionsOf(service_id) };
  });

  api.on('GET /preference/service/:id', ({ params, ...who }): Sent<SavedPreferences> => {
    const { service_id, wishes } = searchFor(who, params.id);
    if (!wishes) throw refuse(404, 'There are no preferences yet');
    return {
      service: serviceOf(service_id).name,
      preference: questionsOf(service_id).map((question) => {
        // An answer may be missing, single or a list. Wrapping it and calling flat() makes a list
        // of all three: undefined gives [], 3 gives [3], and [3, 4] stays as it is. Unanswered
        // questions thus come back as an empty list when "multiple" and as null otherwise.
        const answer = wishes.answers[question.name];
        const item = (value: number | string) => ({ value, name: nameIn(question, value) });
        if (question.type === 'multiple') {
          return { name: question.name, value: [answer ?? []].flat().map(item) };
        }
        return { name: question.name, value: [answer ?? []].flat().map(item)[0] ?? null };
      }),
    };
  });

  api.on(
    'PUT /preference/service/:id',
    fields,
    ({ params, body, ...who }): AnswerTo<typeof createPreferences> => {
      const search = searchFor(who, params.id);
      const answers = answersTo(questionsOf(search.service_id), body);
      // The new answers replace the old ones as a whole, but the id stays once given, so that apps
      // which hold it can go on using it.
      search.wishes = { id: search.wishes?.id ?? who.world.nextId(), answers };
      return { created: search.wishes.id };
    },
  );

  api.on(
    'GET /user/financial-aid',
    ({ query, ...who }): AnswerTo<typeof fetchFinancialAidStatus> => ({
      is_financial_aid: searchFor(who, query.service_id).hasFinancialAid,
    }),
  );
}

/** When a client has time for sessions. */
function hours(api: Api): void {
  api.on('GET /preference/client-timeslots', ({ query, ...who }): ClientTimeslot[] =>
    searchFor(who, query.service_id).slots.map(({ startTime }) => ({ start: startTime })),
  );

  // Both methods below take the same body; they differ in whether the slots are added or put in
  // place of the old ones.
  const request = {
    slots: listOf(record({ startTime: moment, endTime: moment })),
    days: listOf(oneOf(0, 1, 2, 3, 4, 5, 6)),
    timezone: zone,
    preference_id: id,
  };
  for (const method of ['POST', 'PUT'] as const) {
    api.on(`${method} /preference/client-timeslots`, request, ({ me, world, body }) => {
      const search = searchBy(world, me.id, Number(body.preference_id));
      if (!search) throw refuse(404, 'These preferences do not exist');
      // One bad slot refuses the request before any is stored. A slot of no length, with equal
      // start and end, counts as bad too.
      if (body.slots.some(({ startTime, endTime }) => endTime <= startTime)) {
        throw refuse(400, 'A time slot ends before it begins');
      }
      // Adds to what is there: sent twice, every slot is there twice.
      search.slots = method === 'POST' ? [...search.slots, ...body.slots] : body.slots;
      return done;
    });
  }
}

/** When somebody was last here; of a few nobody knows. */
const lastActive = (expertId: number) =>
  expertId % 6 === 0
    ? null
    : new Date(Date.now() - ((expertId * 5) % 19) * DAY - HOUR).toISOString();

/**
 * Joins three sources under one id: the expert's own record, the user record for name, picture and
 * presence, and the reviews. The search adds whether this client has invited the expert.
 */
function summaryOf(world: World, expert: Expert, { invited }: Search): Sent<ProviderSummary> {
  const { id, qualifications, location, specializations, languages, gender, about } = expert;
  const { user_name, img, isOnline } = userRecord(world, id);
  return {
    id,
    name: user_name,
    img,
    degree: qualifications,
    location,
    ratings: averageOf(world, id),
    numOfRatings: reviews(world).get(id)?.length ?? 0,
    isOnline,
    lastActive: lastActive(id),
    specialization: specializations,
    languages,
    gender,
    description: about,
    invited: invited.has(id),
  };
}

function invite({ me, world }: Who, { service_id, wishes, invited }: Search, expertId: number) {
  // Turns a saved answer into the words that the expert reads. Several choices are joined, as in
  // "English, German"; no answer, or a question that the service does not ask, becomes "No
  // preference".
  const wish = (name: string) => {
    const question = questionsOf(service_id).find((one) => one.name === name);
    const names = [wishes?.answers[name] ?? []]
      .flat()
      .map((one) => question && nameIn(question, one));
    return names.join(', ') || 'No preference';
  };
  // This set is what keeps an expert from being asked twice: the manual route refuses whoever is
  // in it, and the automatic one passes over them.
  invited.add(expertId);
  askExpert(world, me, {
    provider_id: expertId,
    service_id,
    preference: {
      service_lookup: wish('Specialization'),
      gender: wish('Gender'),
      language: wish('Language'),
      country: wish('Country'),
    },
  });
}

function offers(api: Api): void {
  api.on('GET /provider/list/:id', ({ params, ...who }): Sent<ExpertList> => {
    const search = searchFor(who, params.id);
    if (!search.wishes) {
      // The extra field tells the app that answers are required first, which sets this 404 apart
      // from the one for an unknown service.
      throw refuse(404, 'Please tell us first whom you are looking for', { pref_required: true });
    }
    const { role, default_img } = serviceOf(search.service_id);
    return {
      providers: matchesOf(who.world, search).map((one) => summaryOf(who.world, one, search)),
      service: { role, img: default_img },
      auto_invites: search.isAutomatic,
      has_provider: planOf(who.world, who.me.id, search.service_id) !== undefined,
    };
  });

  const invitation = { provider_id: number, service_id: number };
  api.on('POST /provider/client-invite', invitation, ({ body, ...who }) => {
    const search = searchFor(who, String(body.service_id));
    // Looks among the client's matches, not among all experts, so an id outside the list that the
    // client can see is refused.
    const expert = matchesOf(who.world, search).find(({ id }) => id === body.provider_id);
    if (!expert) throw refuse(404, 'This expert does not take requests');
    if (search.invited.has(expert.id)) throw refuse(409, 'You have invited this expert already');
    invite(who, search, expert.id);
    return done;
  });

  api.on('GET /client-requests/enable-auto-invites/:id', ({ params, ...who }) => {
    const search = searchFor(who, params.id);
    // Those already invited are taken out before the list is cut. With matches 1, 2, 3, 4 and
    // expert 2 invited, the requests go to 1 and 3.
    const best = matchesOf(who.world, search).filter(({ id }) => !search.invited.has(id));
    // Requests go out just when the setting turns on; calling this again while it is on asks
    // nobody else. After it has been turned off and on, the next two are asked.
    if (!search.isAutomatic) {
      for (const { id } of best.slice(0, ASKED_AT_ONCE)) invite(who, search, id);
    }
    search.isAutomatic = true;
    return done;
  });
  api.on('POST /client-requests/disable-auto-invites/:id', ({ params, ...who }) => {
    // Invitations that have gone out stay; the change affects what the next switching on does.
    searchFor(who, params.id).isAutomatic = false;
    return done;
  });

  api.on(
    'GET /provider/serviceDisplayName/:id',
    ({ params }): AnswerTo<typeof fetchServiceDisplayName> => ({
      serviceDisplayName: serviceOf(Number(params.id)).role,
    }),
  );

  api.on(
    'POST /provider/:expertId/switch-feedback/:id',
    { switch_feedback: text },
    ({ params, body, ...who }) => {
      const { left } = searchFor(who, params.id);
      // Kept by expert, so a later text about the same expert takes the place of the earlier one.
      left.set(Number(params.expertId), body.switch_feedback);
      return done;
    },
  );
}
