import { messageOf } from '../../core/http/errors';
import { sameId } from '../../core/store';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { type Company, setUserDept } from './api';
import { showCompany } from './companyCache';

interface Change {
  chosen: number | string;
  former: Company['corporate']['userDeptId'];
}

/** Shows the chosen department at once, and the former one again when the server refuses. */
export const useDepartment = () =>
  useChange({
    mutationFn: ({ chosen }: Change) => setUserDept(chosen),
    onMutate: ({ chosen }) => showCompany((company) => ({ ...company, userDeptId: chosen })),
    onError: (error, { chosen, former }) => {
      showCompany((company) =>
        // The server may have told of another one meanwhile.
        sameId(chosen, company.userDeptId) ? { ...company, userDeptId: former } : company,
      );
      showSnackbar(messageOf(error));
    },
  });
