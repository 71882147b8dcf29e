import type { Api } from '../api.ts';
import { done } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, optional, text } from '../shape.ts';
import type { World } from '../world.ts';

/** The account as the app knows it. */
export const userRecord = ({ id, name, email, image }: Person) => ({ id, name, email, image });

/** Clients use the client editions, experts the partner app. */
export function checkApp(person: Person, application: string): void {
  if ((person.role === 'provider') !== application.includes('partner')) {
    const app = person.role === 'provider' ? 'the partner app' : 'the app for clients';
    throw refuse(403, `Please sign in with ${app}`, { code: 'APP_MISMATCH' });
  }
}

function identify(world: World, identifier: string | undefined, password: string): Person {
  const person = world.person(identifier);
  if (!person || person.password !== password)
    throw refuse(401, 'Wrong password. Please try again');
  return person;
}

export function auth(api: Api): void {
  api.open(
    'POST /user/check-user-name',
    { email: optional(text), phone: optional(text) },
    (call) => {
      const person = call.world.person(call.body.email ?? call.body.phone);
      const url = new URL(call.request.url);
      return {
        exists: Boolean(person),
        ...(person?.sso && {
          sso_url: `${url.origin}/sso/login`,
          sso_redirect_url: `${url.origin}/saml/sso`,
        }),
      };
    },
  );

  api.open(
    'POST /auth/requires-2fa',
    {
      email: optional(text),
      phone: optional(text),
      password: optional(text),
      action: optional(text),
      invite_code: optional(text),
    },
    ({ world, body }) => {
      if (body.action === 'register') return { requires_2fa: true };
      const { mfa } = identify(world, body.email ?? body.phone, body.password ?? '');
      return mfa ? { requires_2fa: true, mfa_type: mfa.type } : { requires_2fa: false };
    },
  );

  api.open(
    'POST /auth/login',
    { username: filled, password: filled, otp: optional(filled) },
    ({ world, body, application }) => {
      const person = identify(world, body.username, body.password);
      if (person.mfa && person.mfa.code !== body.otp) throw refuse(401, 'This code is not valid');
      checkApp(person, application);
      return { ...world.signIn(person, application), user: userRecord(person) };
    },
  );

  api.open('POST /auth/refresh', { refresh_token: filled }, ({ world, body }) =>
    world.refresh(body.refresh_token),
  );

  api.on('GET /auth/logout', ({ world, token }) => {
    world.signOut(token);
    return done;
  });
}
