import type { Route } from '../core/navigation/route';

export const authRoutes = [
  { name: 'Security', screen: () => require('./security/Security').Security },
] as const satisfies readonly Route[];

/** Screens of the signed-out app, in their order; the first one is where it opens. */
export const signedOutRoutes = [
  { name: 'Welcome', screen: () => require('./welcome/Welcome').Welcome },
  { name: 'GetStarted', screen: () => require('./identifier/GetStarted').GetStarted },
  { name: 'Login', screen: () => require('./login/Login').Login },
  { name: 'SignUp', screen: () => require('./sign-up/SignUp').SignUp },
  { name: 'ResetPassword', screen: () => require('./recovery/ResetPassword').ResetPassword },
  { name: 'VerifyPassOTP', screen: () => require('./recovery/VerifyPassOTP').VerifyPassOTP },
  { name: 'SetNewPassword', screen: () => require('./recovery/SetNewPassword').SetNewPassword },
  { name: 'MagicLink', screen: () => require('./sso/MagicLink').MagicLink },
  { name: 'SSO', screen: () => require('./sso/SSO').SSO },
] as const satisfies readonly Route[];
