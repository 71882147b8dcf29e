import { type TypedUseSelectorHook, useSelector } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { ACTIONS } from '../config/constants/actions';
import { accountCases } from './accountCases';
import type { Action, Payloads } from './actions';
import { chatCases } from './chatCases';
import { initialState, type StoreState } from './state';

export { appActions, authActions, chatActions, mealTrackerActions } from './actions';
export type * from './chatRecords';
export { isPending } from './messageLists';
export * from './records';
export { sameId } from './sameId';
export type { StoreState, UntrackedMeal } from './state';
export { initialState } from './state';

type Step = (state: StoreState, payload: unknown) => StoreState;
const steps = new Map<string, Step>(
  Object.entries({ ...accountCases, ...chatCases }).map(([key, step]) => [
    ACTIONS[key as keyof Payloads],
    step as Step,
  ]),
);

export function rootReducer(state: StoreState | undefined, action: Action): StoreState {
  const current = state ?? initialState;
  return steps.get(action.type)?.(current, action.payload) ?? current;
}

/** The one application state. Screens read it through `typedUseSelector`. */
export const store = createStore(rootReducer);

export const typedUseSelector: TypedUseSelectorHook<StoreState> = useSelector;
