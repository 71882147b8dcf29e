import { changeCached } from '../../core/http/changeCached';
import { type Company, type CorpInfo, corpInfoKey } from './api';

type Corporate = Company['corporate'];

/** Shows a change of the company link. While all of it is read again, its screen is covered. */
export const showCompany = (change: (corporate: Corporate) => Corporate): void => {
  void changeCached<CorpInfo>(
    { queryKey: corpInfoKey },
    (info) => (!info || 'notFound' in info ? info : { ...info, corporate: change(info.corporate) }),
    'ended',
  );
};
