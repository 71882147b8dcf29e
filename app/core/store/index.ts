import { type TypedUseSelectorHook, useSelector } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { ACTIONS } from '../config/constants/actions';
import { emitter } from '../flow/emitter';
import { accountCases, type Cases } from './accountCases';
import type { Action, Payloads } from './actions';
import { chatCases } from './chatCases';
import { initialState, type StoreState } from './state';

export type { Action, ReactionChange } from './actions';
export { appActions, authActions, chatActions, mealTrackerActions } from './actions';
export type * from './chatRecords';
export { isPending } from './messageLists';
export * from './records';
export { type Id, sameId } from './sameId';
export type { StoreState, UntrackedMeal } from './state';
export { initialState } from './state';

type Step = (state: StoreState, payload: unknown) => StoreState;
/** The compiler checks that each action has its step. */
const cases: Cases = { ...accountCases, ...chatCases };
const steps = new Map<string, Step>(
  Object.entries(cases).map(([key, step]) => [ACTIONS[key as keyof Payloads], step as Step]),
);

export function rootReducer(state: StoreState | undefined, action: Action): StoreState {
  const current = state ?? initialState;
  return steps.get(action.type)?.(current, action.payload) ?? current;
}

const chatTypes = new Set<string>(
  Object.keys(chatCases).map((key) => ACTIONS[key as keyof Payloads]),
);
const chatChanges = emitter<Action>();
/** Tells of everything that changes the chats, whoever does it. */
export const onChatAction = chatChanges.on;

/** The one application state. Screens read it through `typedUseSelector`. */
export const store = createStore(
  rootReducer,
  applyMiddleware<object, StoreState>(() => (next) => (action) => {
    const result = next(action);
    if (chatTypes.has((action as Action).type)) chatChanges.tell(action as Action);
    return result;
  }),
);

/** Tells, whenever it is asked, whether the session of now still goes on. */
export function followSession(): () => boolean {
  const { session } = store.getState();
  return () => store.getState().session === session;
}

export const typedUseSelector: TypedUseSelectorHook<StoreState> = useSelector;
