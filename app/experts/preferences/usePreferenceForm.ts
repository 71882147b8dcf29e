import { type QueryKey, type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { timezone } from '../../core/dates/zones';
import { messageOf } from '../../core/http/errors';
import { keptDrafts, useDraft } from '../../core/session/keptDrafts';
import { showSnackbar } from '../../ui/snackbar';
import {
  expertKeys,
  fetchClientTimeslots,
  fetchFinancialAidStatus,
  fetchPreferenceForm,
  fetchPreferences,
} from '../api';
import type { ClientTimeslot, PreferenceFormSchema, SavedPreferences, Value } from '../records';
import { type Answers, answersFrom, changed } from './answers';
import { type SlotId, slotsFrom } from './timeslots';

/** What the client has changed. No answer of the server replaces it. */
export interface Touched {
  answers?: Answers;
  slots?: SlotId[];
  zone?: string;
}

/** By service, until the server has them: nobody answers all the questions twice. */
export const touchedPreferences = keptDrafts<Touched>('expert-preferences');

/** What the server has so far. */
export interface Stored {
  preferences?: SavedPreferences | null;
  timeslots?: ClientTimeslot[];
}

/** What the wizard shows, which is what it sends. */
export const chosenOf = (
  form: PreferenceFormSchema,
  { preferences, timeslots = [] }: Stored,
  { answers, slots, zone }: Touched,
  ownZone: string,
) => ({
  answers: { ...answersFrom(form, preferences), ...answers },
  // Saved slots have no zone of their own.
  slots: slots ?? slotsFrom(timeslots, ownZone),
  zone: zone ?? ownZone,
});

export const storedQueries = (serviceId: number) => ({
  preferences: {
    queryKey: expertKeys.preferences(serviceId),
    queryFn: () => fetchPreferences(serviceId),
  },
  timeslots: {
    queryKey: expertKeys.timeslots(serviceId),
    queryFn: () => fetchClientTimeslots(serviceId),
  },
});

/** What the wizard can go on without. It tells of a failure, if there are questions to go on with. */
function useRead<Data>(
  what: string,
  hasForm: boolean,
  query: { queryKey: QueryKey; queryFn: () => Promise<Data> },
): UseQueryResult<Data> {
  const result = useQuery(query);
  const { error, isLoadingError } = result;
  const isTold = isLoadingError && hasForm;
  useEffect(() => {
    if (isTold) showSnackbar(`Error loading ${what}: ${messageOf(error)}`, { long: true });
  }, [error, isTold, what]);
  return result;
}

/** The questions of a service with the client's answers and times of day. */
export function usePreferenceForm(serviceId: number) {
  const queries = storedQueries(serviceId);
  const form = useQuery({
    queryKey: expertKeys.form(serviceId),
    queryFn: () => fetchPreferenceForm(serviceId),
  });
  const preferences = useRead('preferences', form.isSuccess, queries.preferences);
  const timeslots = useRead('timeslots', form.isSuccess, queries.timeslots);
  const aid = useRead('plan info', form.isSuccess, {
    queryKey: expertKeys.financialAid(serviceId),
    queryFn: () => fetchFinancialAidStatus(serviceId),
  });
  const [ownZone] = useState(timezone);
  const draft = useDraft(touchedPreferences, serviceId);
  const touch = (part: Touched) => {
    const before = touchedPreferences.of(serviceId);
    const answers = { ...before?.answers, ...part.answers };
    touchedPreferences.change(serviceId, { ...before, ...part, answers });
  };

  const stored: Stored = { preferences: preferences.data, timeslots: timeslots.data };
  const chosen = form.data && chosenOf(form.data, stored, draft ?? {}, ownZone);
  return {
    form,
    chosen,
    isLoading:
      draft === undefined || [preferences, timeslots, aid, form].some((one) => one.isLoading),
    hasFinancialAid: aid.data?.is_financial_aid ?? false,
    ownZone,
    touch,
    handleChange: (name: string, value: Value | null) => {
      const field = form.data?.fields.find((one) => one.name === name);
      if (!field || !chosen) return;
      touch({ answers: { [name]: changed(field, chosen.answers[name], value) } });
    },
    toggleTimeSlot: (id: SlotId) => {
      if (!chosen) return;
      const { slots } = chosen;
      touch({ slots: slots.includes(id) ? slots.filter((one) => one !== id) : [...slots, id] });
    },
  };
}
