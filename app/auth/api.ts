import { api } from '../core/config/servers';
import { ask, call, post, readJson, refusal, tell } from '../core/http/call';
import { makeRequest, type TokenPair } from '../core/http/client';
import { ServerError, unreachable } from '../core/http/errors';
import { orNone } from '../core/http/orNone';
import { path } from '../core/http/path';
import { filled, flag, kind, maybe, needed, oneOf, type Read, record, text } from '../core/kinds';
import { fromLink } from '../core/links/parseUrl';
import { analytics } from '../core/platform/analytics';
import { get_refresh_token } from '../core/session/tokens';
import { user } from '../core/store/records';

export type IdentifierKind = 'email' | 'phone';
export type Identifier = { email: string } | { phone: string };

const authReply = record({ token: text, refresh_token: text, user });
export type AuthReply = Read<typeof authReply>;
const identifierCheck = record({
  exists: flag,
  /** Where single sign-on starts, for accounts that sign in by it. */
  sso_url: maybe(text),
  sso_redirect_url: maybe(text),
});
export type IdentifierCheck = Read<typeof identifierCheck>;
const mfaType = maybe(oneOf('TOTP', 'EMAIL', 'SMS'));
export type MfaType = NonNullable<Read<typeof mfaType>>;
const twoFactorRequirement = record({ requires_2fa: flag, mfa_type: mfaType });
export type TwoFactorRequirement = Read<typeof twoFactorRequirement>;
const otpChannel = maybe(oneOf('sms', 'whatsapp'));
export type OtpChannel = NonNullable<Read<typeof otpChannel>>;
const otpSendReply = record({
  skip_otp: flag,
  /** Sent with the registration in place of a code. */
  bypass_token: maybe(text),
  supported_channels: maybe(record({ sms: flag })),
  channel: otpChannel,
});
export type OtpSendReply = Read<typeof otpSendReply>;
const mfaPreferences = record({
  mfa_type: kind<MfaType | null>(mfaType.read, () => null),
  mfa_enabled: flag,
  totp_configured: flag,
});
export type MfaPreferences = Read<typeof mfaPreferences>;
const totpSetup = record({ qr_code: text, secret: text, otpauth_url: text });
export type TotpSetup = Read<typeof totpSetup>;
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

/** The session that an answer opens. One without tokens signs nobody in. */
async function session(asked: Promise<unknown>, failure = FAILED): Promise<AuthReply> {
  const answer = authReply.read(await asked);
  if (!answer?.token || !answer.refresh_token) throw new Error(failure);
  return answer;
}

export const checkIdentifier = async (kind: IdentifierKind, value: string) =>
  identifierCheck.read(await ask('/user/check-user-name', { [kind]: value }, FAILED));

async function requirement(body: object): Promise<TwoFactorRequirement> {
  const failure = 'Failed to check 2FA requirements';
  // No question, which may be asked anew: with its answer, the server sends a code.
  const answer = await post('/auth/requires-2fa', body, failure);
  return twoFactorRequirement.read(answer) ?? { requires_2fa: false };
}
export const checkRequires2fa = (body: Identifier & { password: string }) => requirement(body);
export const checkRequires2faForRegister = (invite_code?: string) =>
  requirement({ action: 'register', invite_code });

export const login = (username: string, password: string, otp?: string) =>
  session(post('/auth/login', { username, password, otp: otp || undefined }, FAILED));

export const sendOtp = async (
  kind: IdentifierKind,
  value: string,
  resend = false,
  channel?: OtpChannel,
) =>
  otpSendReply.read(
    await post(
      '/auth/send-otp',
      { [kind]: value, resend, channel: kind === 'phone' ? channel : undefined },
      'Failed to send OTP',
    ),
  );

export async function register(form: RegistrationForm): Promise<AuthReply> {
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
  return session(post('/auth/register', body, FAILED));
}

/** The authorisation result goes to the server whole, as the provider's OAuth client gave it. */
export const oauthSignIn = (provider: string, result: object) =>
  session(post(path`/auth/${provider}`, result, FAILED));

/** Trades the code of a single sign-on, and the secret that it was asked for with, for a session. */
export const fetch_tokens_from_code = (code: string, verification_code: string) =>
  session(post('/auth/code', { code, verification_code }, ''), '');

/** The token of a link as exactly one segment of a path, however the link was written. */
export const magicLinkPath = (token: string) => path`/auth/token/${fromLink(token)}`;

const magicEntry = record({ jwt: needed(filled), user });
/** Trades the token of a magic link for a session, which cannot be refreshed. */
export async function authenticate_with_magic_link(token: string) {
  const answer = magicEntry(await post(magicLinkPath(token)));
  return answer;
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

/** Any success will do, whatever it holds. */
export async function logout(): Promise<true> {
  const response = await makeRequest(`${api}/auth/logout`, 'GET', undefined, false, false);
  if (response.ok) return true;
  throw refusal(response, await readJson(response), FAILED);
}
export const deleteAccount = () => done(tell('/user/delete-account', FAILED));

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
  // No question, which may be asked anew: the server may take each token once.
  const response = await makeRequest(`${api}/auth/refresh`, 'POST', { refresh_token }, true).catch(
    unreachable,
  );
  const answer = await readJson(response);
  if (REFUSED.includes(response.status)) {
    throw refusal(response, answer, 'Failed to refresh access token');
  }
  // A server in trouble, or a network that answers with a login page of its own.
  const pair = answer as Partial<TokenPair> | null;
  if (!response.ok || !pair?.token) return unreachable();
  return pair as TokenPair;
}

export const getMfaPreferences = () =>
  orNone(
    mfaPreferences,
    call('/auth/mfa/preferences', { failure: 'Failed to get MFA preferences' }),
  );
export const updateMfaPreferences = (
  body: { mfa_enabled: boolean } | { mfa_type: MfaType | null },
) => post('/auth/mfa/preferences', body, 'Failed to update MFA preferences');
export const generateTotpSecret = async () =>
  totpSetup(await post('/auth/totp/generate', undefined, 'Failed to generate TOTP secret'));
export const enableTotp = (otp: string) =>
  post('/auth/totp/enable', { otp }, 'Failed to enable TOTP');
export const disableTotp = () => post('/auth/totp/disable', undefined, 'Failed to disable TOTP');
