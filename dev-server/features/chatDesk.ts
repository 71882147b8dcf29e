/*
 * Serves what surrounds the conversations: canned answers for experts, complaints between clients
 * and experts, and the preferences of the caller. The canned answers come from a fixed table that
 * is numbered and turned into strings on each request. Both complaint routes share one handler
 * factory, which is told the role that may be reported and adds to the complaints of the world.
 */
import type { CannedResponse } from '../../app/chat/canned/api';
import { type Api, done } from '../api.ts';
import { servicesWithWishes } from '../care/matching.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, id } from '../shape.ts';
import { part, type World } from '../world.ts';

// What stands round the conversations: ready answers, reports and preferences.

/** What people reported of each other. */
export const complaints = part(() => [] as { by: number; against: number; reason: string }[]);

const text = (words: string) => ({ type: 'text', text: words });
/**
 * The target is spread last and says where the button leads: a screenName for a place in the app,
 * a url for a page on the web.
 */
const button = (label: string, target: object) => ({
  type: 'button',
  child: text(label),
  ...target,
});

/**
 * A message is either a plain string or a list of parts, which chatDesk sends as JSON. The order
 * matters, since the ids are derived from it.
 */
const CANNED: [category: string, name: string, message: object[] | string][] = [
  [
    'Refer Other Services',
    'Nutrition',
    [text('A dietitian could help you further.'), button('Nutrition', { screenName: 'Nutrition' })],
  ],
  [
    'Refer Other Services',
    'Fitness coaching',
    [text('Moving more often lifts the mood.'), button('Fitness', { screenName: 'Fit' })],
  ],
  [
    'Free Assessments',
    'Sleep quality',
    [
      text('Please fill in this short questionnaire on your sleep.'),
      button('Begin', { url: 'https://www.example.com/sleep' }),
    ],
  ],
  [
    'Paid Assessments (Refer to Self)',
    'Personality profile',
    [
      text('This profile gives us a shared picture.'),
      button('Open', { url: 'https://www.example.com/profile' }),
    ],
  ],
  [
    'Paid Assessments (Refer Outside)',
    'Attention test',
    [
      text('A colleague offers this test.'),
      button('Open', { url: 'https://www.example.com/attention' }),
    ],
  ],
  ['Others', 'Out of office', 'I am away today and will answer tomorrow morning.'],
  [
    'Exercises',
    'Box breathing',
    [
      text('Four counts in, four hold, four out, four hold.'),
      button('Watch', { url: 'https://www.example.com/breathe' }),
    ],
  ],
  [
    'Tools',
    'Journal',
    [text('Write down what went well today.'), button('Open journal', { screenName: 'Journal' })],
  ],
];

/**
 * Returns the handler for complaints about people of the given role, so the two routes differ in
 * this one argument.
 */
function report(role: Person['role']) {
  const against = role === 'client' ? 'clients' : 'experts';
  return ({
    me,
    world,
    body,
  }: {
    me: Person;
    world: World;
    body: { reason: string; created_against: number | string };
  }) => {
    const accused = world.byId(body.created_against);
    // Both halves are needed: the accused must have the reported role, and the reporter must not.
    // A client who reports another client is refused by the second half, and one who sends an
    // expert's id to the route for clients by the first.
    if (accused.role !== role || me.role === role)
      throw refuse(400, `Only ${against} can be reported here`);
    complaints(world).push({ by: me.id, against: accused.id, reason: body.reason });
    return done;
  };
}

export function chatDesk(api: Api): void {
  api.on('GET /chat/canned/:serviceId', ({ me }): { canned: CannedResponse[] } => {
    if (me.role !== 'provider') throw refuse(403, 'Canned responses are for experts');
    // The id is the position plus one: "Nutrition" is 1 and "Out of office" is 6. A new entry in
    // the middle shifts the ids of those after it. The message is a string in every case, so a
    // reader has to tell JSON from plain words.
    return {
      canned: CANNED.map(([category, name, message], index) => ({
        id: index + 1,
        name,
        category,
        message: typeof message === 'string' ? message : JSON.stringify(message),
      })),
    };
  });

  // One shape serves both routes; the accused is checked against a role later, in report.
  const complaint = { reason: filled, created_against: id };
  api.on('POST /complaint/user', complaint, report('client'));
  api.on('POST /complaint/provider', complaint, report('provider'));

  api.on('GET /chat/preferences', ({ me, world }): { preferences: number[] } => ({
    preferences: servicesWithWishes(world, me.id),
  }));
}
