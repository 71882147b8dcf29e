import { flag, maybe, text } from '../core/navigation/params';
import type { Route } from '../core/navigation/route';

/** `is_sso` starts the sign-on at `sso_url`; without it `code` finishes one. */
const signOn = {
  is_sso: flag,
  sso_url: maybe(text),
  sso_redirect_url: maybe(text),
  code: maybe(text),
};
/** What the user has entered as a name. */
const identifier = { email: maybe(text), phone: maybe(text) };

export const authRoutes = [
  { name: 'Security', screen: () => require('./security/Security').Security },
] as const satisfies readonly Route[];

/** Screens of the signed-out app, in their order; the first one is where it opens. */
export const signedOutRoutes = [
  { name: 'Welcome', screen: () => require('./welcome/Welcome').Welcome },
  { name: 'GetStarted', screen: () => require('./identifier/GetStarted').GetStarted },
  { name: 'Login', params: identifier, screen: () => require('./login/Login').Login },
  { name: 'SignUp', params: identifier, screen: () => require('./sign-up/SignUp').SignUp },
  {
    name: 'ResetPassword',
    params: identifier,
    screen: () => require('./recovery/ResetPassword').ResetPassword,
  },
  {
    name: 'VerifyPassOTP',
    params: identifier,
    screen: () => require('./recovery/VerifyPassOTP').VerifyPassOTP,
  },
  {
    name: 'SetNewPassword',
    params: identifier,
    screen: () => require('./recovery/SetNewPassword').SetNewPassword,
  },
  {
    name: 'MagicLink',
    params: { token: text },
    screen: () => require('./sso/MagicLink').MagicLink,
  },
  {
    name: 'SSO',
    params: signOn,
    screen: () => require('./sso/SSO').SSO,
  },
] as const satisfies readonly Route[];
