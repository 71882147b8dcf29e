import { createHmac } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { MfaPreferences, TotpSetup, TwoFactorRequirement } from '../../app/auth/api';
import { type Api, done } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, flag, nullable, oneOf, optional } from '../shape.ts';
import { part, type World } from '../world.ts';
import { codes } from './codes.ts';

/** The same for everybody here, so that its QR code can be a ready picture. */
const SECRET = 'JBSWY3DPEHPK3PXPJBSWY3DPEHPK3PXP';

/** What an authenticator app shows: the code of the 30 seconds that hold the given time. */
export function authenticatorCode(secret = SECRET, time = Date.now()): string {
  const alphabet = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
  const bits = [...secret].map((c) => alphabet.indexOf(c).toString(2).padStart(5, '0')).join('');
  const key = Buffer.from(bits.match(/.{8}/g)?.map((byte) => Number.parseInt(byte, 2)) ?? []);
  const step = Buffer.alloc(8);
  step.writeBigUInt64BE(BigInt(Math.floor(time / 30_000)));
  const digest = createHmac('sha1', key).update(step).digest();
  const start = (digest.at(-1) ?? 0) & 15;
  const number = digest.readUInt32BE(start) & 0x7fffffff;
  return String(number % 1_000_000).padStart(6, '0');
}

/** A code may be typed a little late. */
const isAuthenticatorCode = (code?: string) =>
  [0, 30_000].some((late) => authenticatorCode(SECRET, Date.now() - late) === code);

const allPreferences = part(() => new Map<number, MfaPreferences>());

function preferencesOf(world: World, { id, mfa }: Person): MfaPreferences {
  const all = allPreferences(world);
  const preferences = all.get(id) ?? {
    mfa_type: mfa?.type ?? null,
    mfa_enabled: Boolean(mfa),
    totp_configured: mfa?.type === 'TOTP',
  };
  all.set(id, preferences);
  return preferences;
}

/** What an account asks for beside the password. Codes by e-mail or text message are sent at once. */
export function factorOf(
  world: World,
  person: Person,
  { send = false } = {},
): TwoFactorRequirement {
  const { mfa_type, mfa_enabled, totp_configured } = preferencesOf(world, person);
  const isRequired = mfa_enabled && mfa_type && (mfa_type !== 'TOTP' || totp_configured);
  if (!isRequired) return { requires_2fa: false };
  if (send && mfa_type !== 'TOTP') {
    const isSms = mfa_type === 'SMS';
    codes(world).send({
      purpose: 'login',
      to: (isSms ? person.phone : person.email) ?? person.name,
      by: isSms ? 'sms' : 'email',
      // The demo accounts have a code that the server's first lines tell.
      code: person.mfa?.code,
      text: (code) => `${code} is your code to sign in`,
    });
  }
  return { requires_2fa: true, mfa_type };
}

export function checkFactor(world: World, person: Person, otp: string | undefined): void {
  const { requires_2fa, mfa_type } = factorOf(world, person);
  if (!requires_2fa) return;
  if (mfa_type !== 'TOTP') {
    const to = (mfa_type === 'SMS' ? person.phone : person.email) ?? person.name;
    codes(world).take('login', otp, to);
  } else if (!isAuthenticatorCode(otp)) throw refuse(400, 'This code is not valid');
}

export function secondFactor(api: Api): void {
  api.on('GET /auth/mfa/preferences', ({ world, me }) => preferencesOf(world, me));

  api.on(
    'POST /auth/mfa/preferences',
    { mfa_enabled: optional(flag), mfa_type: optional(nullable(oneOf('TOTP', 'SMS', 'EMAIL'))) },
    ({ world, me, body }) => {
      if (body.mfa_type === 'SMS' && !me.phone)
        throw refuse(400, 'Please add a phone number to your profile first');
      return Object.assign(preferencesOf(world, me), body);
    },
  );

  api.on(
    'POST /auth/totp/generate',
    ({ request }): TotpSetup => ({
      qr_code: new URL('/static/authenticator.svg', request.url).href,
      secret: SECRET,
      otpauth_url: `otpauth://totp/Zevanor:demo?secret=${SECRET}&issuer=Zevanor`,
    }),
  );
  api.open('GET /static/authenticator.svg', async () => {
    const picture = await readFile(join(import.meta.dirname, '../pictures/authenticator.svg'));
    return new Response(picture, { headers: { 'content-type': 'image/svg+xml' } });
  });

  api.on('POST /auth/totp/enable', { otp: filled }, ({ world, me, body }) => {
    if (!isAuthenticatorCode(body.otp)) throw refuse(400, 'This code is not valid');
    Object.assign(preferencesOf(world, me), { totp_configured: true, mfa_type: 'TOTP' });
    return done;
  });
  api.on('POST /auth/totp/disable', ({ world, me }) => {
    preferencesOf(world, me).totp_configured = false;
    return done;
  });
}
