import { queryClient } from '../../core/http/queryClient';
import { useChange } from '../../ui/useChange';
import { corpInfoKey, setUserDept } from './api';
import { showCompany } from './companyCache';

/** While it is on its way, `variables` is the chosen department. */
export const useDepartment = () =>
  useChange({
    mutationFn: setUserDept,
    onSuccess: (_, userDeptId) => showCompany((company) => ({ ...company, userDeptId })),
    onSettled: (_, failure) => {
      // The answer alone may have got lost.
      if (failure) void queryClient.invalidateQueries({ queryKey: corpInfoKey });
    },
  });
