import { createContext, useContext } from 'react';
import type { InsightService, Whose } from '../api';

/** Whose results of which service a tab shows. Its panes are components without inputs. */
export interface ShownService extends Whose {
  service: InsightService;
}

export const ShownService = createContext<ShownService | null>(null);

export function useShownService(): ShownService {
  const shown = useContext(ShownService);
  if (!shown) throw new Error('No service is shown here');
  return shown;
}
