/*
 * Defines the queries on clients, lists and insurances in one place, so that fetching, reading the
 * cache and invalidating use the same keys.
 */
import { queryOptions } from '@tanstack/react-query';
import { ehrKeys, getCountryAndLanguage, getInsuranceList, getWholeClient } from '../api';
import { ehrClient } from '../ehrRecords';

export const wholeClientQuery = (clientId: number) =>
  queryOptions({ queryKey: ['client', clientId], queryFn: () => getWholeClient(clientId) });
/**
 * Shares its key, and so its cached answer, with `wholeClientQuery`; `select` reshapes what the
 * reader gets and leaves the cache as it is.
 */
export const clientQuery = (clientId: number) => ({
  ...wholeClientQuery(clientId),
  select: ehrClient,
});

export const listsQuery = queryOptions({
  queryKey: ehrKeys.countriesAndLanguages,
  queryFn: getCountryAndLanguage,
  staleTime: Number.POSITIVE_INFINITY,
});

/**
 * `queryOptions` ties the type of the data to the key, which lets `getQueryData` in the store
 * return a typed list.
 */
export const insuranceQuery = (clientId: number) =>
  queryOptions({
    queryKey: ['getInsuranceList', clientId],
    queryFn: () => getInsuranceList(clientId),
  });
