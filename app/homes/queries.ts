import { useQuery } from '@tanstack/react-query';
import { getCorporateInfo, getUpdates } from './api';

export const useUserUpdates = (service?: number) =>
  useQuery({ queryKey: ['user-updates', service], queryFn: () => getUpdates(service) });

/** Screens that change the user's organisation invalidate ["CORPORATE_INFO"]. */
export const useCorporateInfo = () =>
  useQuery({ queryKey: ['CORPORATE_INFO'], queryFn: getCorporateInfo });
