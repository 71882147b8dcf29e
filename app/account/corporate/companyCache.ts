import { queryClient } from '../../core/http/queryClient';
import { type Company, type CorpInfo, corpInfoKey } from './api';

type Corporate = Company['corporate'];

/** Shows a change of the company link before the server is asked again. */
export const showCompany = (change: (corporate: Corporate) => Corporate): void => {
  queryClient.setQueryData<CorpInfo>(corpInfoKey, (info) =>
    !info || 'notFound' in info ? info : { ...info, corporate: change(info.corporate) },
  );
};
