import type { Route } from '../core/navigation/route';

export const authRoutes = [{ name: 'Security' }] as const satisfies readonly Route[];

/** Screens of the signed-out app, in their order; the first one is where it opens. */
export const signedOutRoutes = [
  { name: 'Welcome' },
  { name: 'GetStarted' },
  { name: 'Login' },
  { name: 'SignUp' },
  { name: 'ResetPassword' },
  { name: 'VerifyPassOTP' },
  { name: 'SetNewPassword' },
  { name: 'MagicLink' },
  { name: 'SSO' },
] as const satisfies readonly Route[];
