import { api } from '../core/config/servers';
import { call, post, readJson, refusal } from '../core/http/call';
import { makeRequest, type TokenPair } from '../core/http/client';
import { ServerError, unreachable } from '../core/http/errors';
import { path } from '../core/http/path';
import { whole } from '../core/http/whole';
import { fromLink } from '../core/links/parseUrl';
import { analytics } from '../core/platform/analytics';
import { get_refresh_token } from '../core/session/tokens';
import type { User } from '../core/store';

export type IdentifierKind = 'email' | 'phone';
export type Identifier = { email: string } | { phone: string };

export interface AuthReply extends TokenPair {
  user: User;
}
export interface IdentifierCheck {
  exists?: boolean;
  /** Where single sign-on starts, for accounts that sign in by it. */
  sso_url?: string;
  sso_redirect_url?: string;
}
export type MfaType = 'TOTP' | 'EMAIL' | 'SMS';
export interface TwoFactorRequirement {
  requires_2fa: boolean;
  mfa_type?: MfaType;
}
export interface OtpSendReply {
  skip_otp?: boolean;
  /** Sent with the registration in place of a code. */
  bypass_token?: string;
  supported_channels?: { sms?: boolean };
  channel?: OtpChannel;
}
export type OtpChannel = 'sms' | 'whatsapp';
export interface MfaPreferences {
  mfa_type: MfaType | null;
  mfa_enabled: boolean;
  totp_configured: boolean;
}
export interface TotpSetup {
  qr_code: string;
  secret: string;
  otpauth_url: string;
}
interface RegistrationCommon {
  name: string;
  password: string;
  bypass_token?: string;
  invite_code?: string;
  verify?: boolean;
}
export type RegistrationForm =
  | (RegistrationCommon & { email: string; email_otp?: string; optional_phone?: string })
  | (RegistrationCommon & { phone: string; otp?: string; optional_email?: string });

const FAILED = 'Something failed';

export const checkIdentifier = (kind: IdentifierKind, value: string) =>
  post<IdentifierCheck>('/user/check-user-name', { [kind]: value }, FAILED);

async function requirement(body: object): Promise<TwoFactorRequirement> {
  const failure = 'Failed to check 2FA requirements';
  const answer = await post<unknown>('/auth/requires-2fa', body, failure);
  const told = typeof answer === 'object' && answer !== null && 'requires_2fa' in answer;
  return told ? (answer as TwoFactorRequirement) : { requires_2fa: false };
}
export const checkRequires2fa = (body: Identifier & { password: string }) => requirement(body);
export const checkRequires2faForRegister = (invite_code?: string) =>
  requirement({ action: 'register', invite_code });

export const login = (username: string, password: string, otp?: string) =>
  post<AuthReply>('/auth/login', { username, password, otp: otp || undefined }, FAILED);

export const sendOtp = (
  kind: IdentifierKind,
  value: string,
  resend = false,
  channel?: OtpChannel,
) =>
  post<OtpSendReply>(
    '/auth/send-otp',
    { [kind]: value, resend, channel: kind === 'phone' ? channel : undefined },
    'Failed to send OTP',
  );

export async function register(form: RegistrationForm): Promise<AuthReply | null> {
  const installation_id = await analytics.instanceId().catch(() => null);
  const { name, password } = form;
  const who =
    'email' in form
      ? {
          email: form.email,
          name,
          password,
          email_otp: form.email_otp,
          phone: form.optional_phone,
          primary_username: 'email',
        }
      : {
          phone: form.phone,
          name,
          password,
          otp: form.otp,
          email: form.optional_email,
          primary_username: 'phone',
        };
  const body = {
    ...who,
    bypass_token: form.bypass_token || undefined,
    invite_code: form.invite_code?.trim() || undefined,
    verify: form.verify,
    installation_id: installation_id ?? undefined,
  };
  return post('/auth/register', body, FAILED);
}

/** The authorisation result goes to the server whole, as the provider's OAuth client gave it. */
export const oauthSignIn = (provider: string, result: object) =>
  post<AuthReply>(path`/auth/${provider}`, result, FAILED);

/** Trades the code of a single sign-on, and the secret that it was asked for with, for a session. */
export const fetch_tokens_from_code = (code: string, verification_code: string) =>
  post<AuthReply>('/auth/code', { code, verification_code }, '');

/** The token of a link as exactly one segment of a path, however the link was written. */
export const magicLinkPath = (token: string) => path`/auth/token/${fromLink(token)}`;

/** Trades the token of a magic link for a session, which cannot be refreshed. */
export async function authenticate_with_magic_link(token: string) {
  const answer = await post<{ jwt?: string; user: User }>(magicLinkPath(token));
  if (!answer?.jwt) throw new Error('Something went wrong');
  return { jwt: answer.jwt, user: answer.user };
}

const done = async (answer: Promise<unknown>): Promise<true> => {
  await answer;
  return true;
};
export const requestPasswordReset = (body: Identifier) =>
  done(post('/auth/forgot-password', body, FAILED));
export const submitVerificationCode = (token: string) =>
  done(post('/auth/verify', { token }, FAILED));
/** The server knows the account by the recovery code that was verified just before. */
export const setNewtPassword = (password: string) =>
  done(post('/auth/password', { password }, FAILED));

/** The status alone tells that it is done; what a success says is not read. */
async function tell(path: string): Promise<true> {
  const response = await makeRequest(api + path);
  if (!response.ok) throw refusal(response, await readJson(response), FAILED);
  return true;
}
export const logout = () => tell('/auth/logout');
export const deleteAccount = () => tell('/user/delete-account');

/** Only the server's own word counts, and what asks for it ends nothing. */
export const isSessionOver = () =>
  call('/auth/mfa/preferences', { noRefresh: true }).then(
    () => false,
    (error) => error instanceof ServerError && error.code === 'AUTH401',
  );

/** The only statuses by which the server says for certain that a session is over. */
const REFUSED = [400, 401, 403];

/** A new pair of tokens. Fails with a `ConnectivityError` unless the session is over for certain. */
export async function refreshAccessToken(): Promise<TokenPair> {
  const refresh_token = await get_refresh_token().catch(unreachable);
  if (!refresh_token) throw new Error('No refresh token found');
  const response = await makeRequest(`${api}/auth/refresh`, 'POST', { refresh_token }, true);
  const answer = await readJson(response);
  if (REFUSED.includes(response.status)) {
    throw refusal(response, answer, 'Failed to refresh access token');
  }
  // A server in trouble, or a network that answers with a login page of its own.
  const pair = answer as Partial<TokenPair> | null;
  if (!response.ok || !pair?.token) return unreachable();
  return pair as TokenPair;
}

export const getMfaPreferences = async () =>
  whole(
    await call<MfaPreferences>('/auth/mfa/preferences', {
      failure: 'Failed to get MFA preferences',
    }),
  );
export const updateMfaPreferences = (
  body: { mfa_enabled: boolean } | { mfa_type: MfaType | null },
) => post('/auth/mfa/preferences', body, 'Failed to update MFA preferences');
export const generateTotpSecret = async () =>
  whole(await post<TotpSetup>('/auth/totp/generate', undefined, 'Failed to generate TOTP secret'));
export const enableTotp = (otp: string) =>
  post('/auth/totp/enable', { otp }, 'Failed to enable TOTP');
export const disableTotp = () => post('/auth/totp/disable', undefined, 'Failed to disable TOTP');
