/*
 * Holds the state steps for the session, the user, subscriptions and the meal and diet planners.
 * Each entry takes the current state and the payload that the table in `actions` gives its key,
 * and answers with the next state. Some payloads are merged over what is stored, others replace
 * it, so a caller has to know which one it triggers.
 */
import type { Payloads } from './actions';
import { initialState, type StoreState } from './state';

/** One pure step an action: the next state, in which every untouched field is the very same value. */
export type Cases = {
  [K in keyof Payloads]: (state: StoreState, payload: Payloads[K]) => StoreState;
};

/**
 * Clearing or undoing on an empty list gives the very same state, so nothing looks changed.
 */
const withUntracked = (
  state: StoreState,
  untracked: StoreState['mealTracker']['untracked'],
): StoreState =>
  untracked.length === 0 && state.mealTracker.untracked.length === 0
    ? state
    : { ...state, mealTracker: { ...state.mealTracker, untracked } };

export const accountCases = {
  // The session follows the token only when the part has that key: { language } leaves it alone,
  // while a token of undefined or null makes it null.
  SET_INITIAL: (state, part) => ({
    ...state,
    ...part,
    session: 'token' in part ? (part.token ?? null) : state.session,
  }),
  RESET_STORE: () => initialState,
  SET_LANGUAGE: (state, { language }) => ({ ...state, language }),
  SET_CURRENT_ROUTE: (state, { name, params }) => ({ ...state, currentRoute: { name, params } }),
  SET_APP_CONFIG: (state, config) => ({ ...state, appConfig: { ...state.appConfig, ...config } }),

  SET_AUTH: (state, { token, user }) => ({ ...state, token, session: token, user }),
  // Leaves the session as it was: after SET_AUTH with 'a' and SET_TOKEN with 'b', the session is
  // still 'a'.
  SET_TOKEN: (state, { token }) => ({ ...state, token }),
  UPDATE_USER: (state, { user }) => ({ ...state, user: { ...state.user, ...user } }),
  // Replaces the whole user, unlike UPDATE_USER, and omitted services become an empty list.
  SET_SUB: (state, { user, orders, tiles, services = [] }) => ({
    ...state,
    user,
    subs: orders,
    tiles,
    services,
  }),
  SET_SUB_ONLY: (state, { orders, tiles, services = [] }) => ({
    ...state,
    subs: orders,
    tiles,
    services,
  }),
  ADD_SUB: (state, order) => ({ ...state, subs: [...state.subs, order] }),

  ADD_UNTRACKED_MEAL: (state, meal) => withUntracked(state, [...state.mealTracker.untracked, meal]),
  CLEAR_UNTRACKED_MEAL: (state) => withUntracked(state, []),
  UNDO_LAST_UNTRACKED_MEAL: (state) =>
    withUntracked(state, state.mealTracker.untracked.slice(0, -1)),
  UPDATE_SELECTED_DATE: (state, selectedDate) => ({
    ...state,
    mealTracker: { ...state.mealTracker, selectedDate },
  }),
  UPDATE_DIETPLANNER_DATE: (state, date) => ({
    ...state,
    dietPlanner: { DietPlannerSelectedDate: date },
  }),
} satisfies Partial<Cases>;
