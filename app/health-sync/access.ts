import { device } from '../core/platform/device';
import { showSnackbar } from '../ui/snackbar';
import { has_health_access, show_health_permission_prompt } from './deviceData';
import type { HealthDataType } from './records';

export const storeName = device.system === 'ios' ? 'HealthKit' : 'Health Connect';

/** Asks for access, and says so where it was not given. A failure counts as no answer. */
export async function gainAccess(type: HealthDataType): Promise<boolean> {
  try {
    await show_health_permission_prompt(type);
    if (await has_health_access(type)) return true;
  } catch {
    return false;
  }
  showSnackbar('Required access not provided');
  return false;
}
