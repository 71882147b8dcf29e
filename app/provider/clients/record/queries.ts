import { queryOptions } from '@tanstack/react-query';
import { ehrKeys, getClient, getCountryAndLanguage, getInsuranceList } from '../api';

export const clientQuery = (clientId: number) =>
  queryOptions({ queryKey: ['client', clientId], queryFn: () => getClient(clientId) });

export const listsQuery = queryOptions({
  queryKey: ehrKeys.countriesAndLanguages,
  queryFn: getCountryAndLanguage,
  staleTime: Number.POSITIVE_INFINITY,
});

export const insuranceQuery = (clientId: number) =>
  queryOptions({
    queryKey: ['getInsuranceList', clientId],
    queryFn: () => getInsuranceList(clientId),
  });
