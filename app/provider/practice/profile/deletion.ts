import { closeAccount } from '../../../auth';
import { deleteProvider, endServerSession } from './api';

/** Deletes the expert's account for good. Only a refused deletion fails, and changes nothing. */
export const closeProviderAccount = () =>
  closeAccount(async () => {
    await deleteProvider();
    await endServerSession();
  });
