import { call } from '../core/http/call';

/** Whether the user's organisation has pathway activities. Query key: ["hasCorporateActivities"]. */
export const hasCorporateActivities = async (): Promise<boolean> => {
  const answer = await call<{ data?: boolean } | null>('/pathway/has-corporate-activities', {
    failure: 'Something went wrong!',
  });
  return answer?.data === true;
};
