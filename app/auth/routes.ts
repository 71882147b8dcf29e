import type { Route } from '../core/navigation/route';

export const authRoutes = [{ name: 'Security' }] as const satisfies readonly Route[];

/** Screens of the signed-out app, in their order; the first one is where it opens. */
export const signedOutRoutes = [
  { name: 'Welcome', screen: () => require('./welcome/Welcome').Welcome },
  { name: 'GetStarted', screen: () => require('./identifier/GetStarted').GetStarted },
  { name: 'Login', screen: () => require('./login/Login').Login },
  { name: 'SignUp' },
  { name: 'ResetPassword' },
  { name: 'VerifyPassOTP' },
  { name: 'SetNewPassword' },
  { name: 'MagicLink' },
  { name: 'SSO' },
] as const satisfies readonly Route[];
