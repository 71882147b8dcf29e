/** Kinds of push token, as the server knows them. */
export const TOKEN = { FCM: 'FCM', APNS: 'APNS', VOIP_APNS: 'VOIP_APNS' } as const;
