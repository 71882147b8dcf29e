import { useChange } from '../../ui/useChange';
import { setUserDept } from './api';
import { showCompany } from './companyCache';

/** While it is on its way, `variables` is the chosen department. */
export const useDepartment = () =>
  useChange({
    mutationFn: setUserDept,
    onSuccess: (_, userDeptId) => showCompany((company) => ({ ...company, userDeptId })),
  });
