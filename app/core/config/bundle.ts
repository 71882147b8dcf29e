import { device } from '../platform/device';

/** The running edition. */
export const bundleId = device.applicationId();

/** The experts' app; every other edition is for clients. */
export const isProviderApp = (id: string) => id.includes('partner');
export const isProviderEdition = isProviderApp(bundleId);
