/*
 * Checks how a client's plan record steers the chat screen: which popup stands in the way, where
 * the cart leads, what the status line says and which entries the options menu holds. The cases
 * start from one running plan with three sessions left and override a few fields, so a row shows
 * just what makes the difference. The functions are called directly, without a rendered screen.
 * Time matters to the status test alone, which therefore moves the clock itself.
 */
import type { ActiveService, ChatRoom, ChatUser } from '../../core/store';
import { buyPlan, gatePopup, planStatus } from './allotment';
import { type Allotment, allotmentRecord } from './api';
import { chatOptions } from './options';

/**
 * Chat and video share these numbers, so a sum over both kinds is exactly double: 12 + 12 = 24 in
 * total and 5 + 5 = 10 taken.
 */
const quota = { monthly_total: 4, monthly_taken: 1, total: 12, taken: 5 };
/**
 * A running plan with 2 chat and 1 video sessions left. The overrides are spread last, so a field
 * given as undefined replaces the default instead of being skipped.
 */
const aPlan = (more: Partial<Allotment> = {}): Allotment => ({
  active: true,
  service: { id: 1, name: 'Therapy', display_name: 'Therapy' },
  serviceId: 1,
  is_extendable: false,
  chatSession: 2,
  videoSession: 1,
  chat_session: quota,
  video_session: quota,
  is_provider_plan: false,
  is_provider_inactive: false,
  provider: { id: 11, name: 'Dr. Singh' },
  quelmo_plan_link: 'plans',
  provider_plan_link: 'expert',
  planEnd: '2026-01-05T09:00:00',
  form_link: '',
  session_request_enabled: false,
  pending_request: false,
  chat_session_active: false,
  allowSwitch: true,
  ...more,
});
/**
 * Zero means used up. The rows below with undefined counts expect no popup, so the two must stay
 * distinct.
 */
const none = { chatSession: 0, videoSession: 0 };

// Rows that set several flags fix which one wins. With no sessions left, an extendable plan gives
// OrderExpireActions even if the provider is inactive, and an inactive provider gives
// SessionRenewal unless it is a provider plan, which gives InactiveProvider.
it.each<[string | undefined, Partial<Allotment>]>([
  [undefined, {}],
  ['OrderExpireActions', { is_extendable: true, is_provider_inactive: true, ...none }],
  ['SessionRenewal', { ...none, is_provider_inactive: true }],
  ['SessionRenewal', { ...none, session_request_enabled: true }],
  ['SessionRequestRenewal', { ...none, session_request_enabled: true, form_link: 'form' }],
  ['InactiveProvider', { is_provider_inactive: true }],
  ['InactiveProvider', { ...none, is_provider_plan: true, is_provider_inactive: true }],
  [undefined, { ...none, is_provider_plan: true }],
  [undefined, { chatSession: undefined, videoSession: undefined }],
  [undefined, { chatSession: undefined }],
  [undefined, { ...none, active: false }],
  [undefined, { ...none, service: { id: 30, name: '', display_name: '' } }],
])('the popup %s for a plan with %j', (screen, more) => {
  // No popup at all reads as undefined here, which is what the rows without a screen name expect.
  expect(gatePopup(aPlan(more), 'Dr. Singh')?.screen).toBe(screen);
});

it('the cart leads to the offer that fits the plan', () => {
  const to = (plan?: Allotment) => buyPlan(plan, { name: 'Maya' }, 'Dr. Singh').params;
  expect(to()).toEqual({ type: 'NoActivePlans', data: { user_name: 'Maya' } });
  expect(to(aPlan({ is_provider_plan: true }))).toMatchObject({ type: 'ProviderPlan' });
  // Both quotas are added up: monthly 4 + 4 = 8 with 1 + 1 = 2 taken. Other fields of the data are
  // not compared.
  expect(to(aPlan())).toMatchObject({
    type: 'SessionAvail',
    data: { total_session: { total: 24, taken: 10 }, monthly_session: { total: 8, taken: 2 } },
  });
});

it('a plan ends with its last day, also while the app keeps running', () => {
  // Months count from zero, so this is January 5 at 23:00 local time. The plan's end says 09:00
  // that day, yet the whole day still counts.
  jest.useFakeTimers({ now: new Date(2026, 0, 5, 23) });
  expect(planStatus({}, aPlan())).toEqual({ text: '3 sessions till Jan 5, 2026' });
  // Two hours later it is the next day. A current day worked out once, when the module loads,
  // would fail here.
  jest.setSystemTime(new Date(2026, 0, 6, 1));
  expect(planStatus({}, aPlan())).toEqual({ pill: 'Plan expired' });
  expect(planStatus({}, { ...aPlan(), planEnd: undefined })).toEqual({ text: '3 sessions' });
  // The clock still stands on January 6, so this plan is over as well: a locked room takes
  // precedence over an expired plan.
  expect(planStatus({ locked: true }, aPlan())).toEqual({ pill: 'Switched' });
  jest.useRealTimers();
  const nothing = allotmentRecord({ active: false, service: null });
  expect(planStatus({}, nothing)).toEqual({ pill: 'Inactive order' });
});

describe('the options', () => {
  const room = { service_id: 1, service_name: 'Diet' } as ChatRoom;
  const member = { user_id: 1, user_name: 'Maya Lindqvist' } as ChatUser;
  // The days left come from here and not from the plan record: the second case below sets them to
  // 0, keeps the same plan and loses scheduling and switching.
  const service = { expiresIn: 3, service_display_name: 'Therapy' } as ActiveService;
  // Reduces the menu to its labels in order, so a case fails on a moved entry as well as on a
  // missing one.
  const labels = (facts: Partial<Parameters<typeof chatOptions>[0]>) =>
    chatOptions({ room, member, isProvider: false, ...facts }).map(({ label }) => label);

  it.each([
    [
      'a client with a running plan',
      { service, allotment: aPlan() },
      ['Schedule Appointment', 'Sessions', 'Switch Therapy', 'View Preferences', 'Report provider'],
    ],
    [
      'a client whose plan is over',
      { service: { ...service, expiresIn: 0 }, allotment: aPlan() },
      ['Sessions', 'View Preferences', 'Report provider'],
    ],
    [
      'an expert before the plan is known',
      { isProvider: true },
      [
        'Sessions',
        'Insights',
        'Video Session',
        'Chat Session',
        "Track Maya's Meals",
        'Report user',
      ],
    ],
    [
      'an expert whose client has chat sessions only',
      { isProvider: true, allotment: aPlan({ videoSession: undefined }) },
      ['Sessions', 'Insights', 'Chat Session', "Track Maya's Meals", 'Report user'],
    ],
    [
      'an expert in a closed room, with somebody who has given no name',
      {
        isProvider: true,
        room: { ...room, locked: true },
        member: { user_id: 1, user_name: null } as unknown as ChatUser,
      },
      ['Sessions', 'Report user'],
    ],
  ])('of %s', (_, facts, expected) => expect(labels(facts)).toEqual(expected));
});
