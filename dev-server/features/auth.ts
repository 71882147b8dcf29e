/*
 * Registers the routes by which people sign in, create an account and set a new password. Sign-in
 * and registration both end in authReply, which checks that the person belongs in the asking app
 * before it opens a session. Two stores kept per world carry proof from one request to the next:
 * bypassTokens leads from send-otp to register, recoveries from verify to the password route.
 * Recovery therefore has to run in order: forgot-password, verify, password. Bad input and failed
 * checks leave a handler as a thrown refuse with an HTTP status.
 */
import { randomUUID } from 'node:crypto';
import type {
  AuthReply,
  IdentifierCheck,
  OtpSendReply,
  TwoFactorRequirement,
} from '../../app/auth/api';
import type { TokenPair } from '../../app/core/http/client';
import type { Sent } from '../../app/core/kinds';
import type { User } from '../../app/core/store';
import { type Api, done } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, flag, oneOf, optional, text } from '../shape.ts';
import { part, type World } from '../world.ts';
import { codes } from './codes.ts';
import { inviteOf } from './employers.ts';
import { checkFactor, factorOf } from './secondFactor.ts';

/** The account as the app knows it. */
export const userRecord = ({ id, name, email = '', image }: Person): User => ({
  id,
  name,
  email,
  image,
  pendingCorporateOrders: [],
});

/** Whom an edition is for: experts have the partner app, clients all the others. */
const roleFor = (application: string): Person['role'] =>
  application.includes('partner') ? 'provider' : 'client';

/**
 * Compares the person's role with the one the application name implies. For a name containing
 * "partner" the role must be provider, so a client there gets a 403 that points to the app for
 * clients. The code APP_MISMATCH sets this refusal apart from others with the same status.
 */
export function checkApp(person: Person, application: string): void {
  if (person.role !== roleFor(application)) {
    const app = person.role === 'provider' ? 'the partner app' : 'the app for clients';
    throw refuse(403, `Please sign in with ${app}`, { code: 'APP_MISMATCH' });
  }
}

/** What a successful sign-in answers. */
export function authReply(world: World, person: Person, application: string): AuthReply {
  // Has to come before world.signIn, so that somebody in the wrong app is refused without a
  // session being opened.
  checkApp(person, application);
  return { ...world.signIn(person, application), user: userRecord(person) };
}

/**
 * An unknown name and a wrong password get the same 401, so this answer does not tell which of the
 * two was wrong.
 */
function identify(world: World, identifier: string | undefined, password: string): Person {
  const person = world.person(identifier);
  if (!person || person.password !== password)
    throw refuse(401, 'Wrong password. Please try again');
  return person;
}

/**
 * Seven characters are refused, eight pass. It runs where a password is set, not at sign-in, so an
 * account whose password is shorter can still get in.
 */
function checkPassword(password: string): void {
  if (password.length < 8) throw refuse(400, 'The password is too short');
}

/** Adds a client, or an expert when the partner app asks. */
export function addPerson(
  world: World,
  application: string,
  fields: Pick<Person, 'name' | 'password' | 'email' | 'phone'>,
): Person {
  // The role follows from the application, never from the fields a caller passes. Duplicates are
  // not looked for here and no session is opened: register does the first before this call and the
  // second after it.
  const id = world.nextId();
  const role = roleFor(application);
  const image = '/sites/assets/static/defaultUser';
  const person: Person = { id, role, image, about: 'signed up here', ...fields };
  world.people.push(person);
  return person;
}

/**
 * Both parts are optional, so each route has to deal with neither being sent. Where a route needs
 * a single name it takes the email first and falls back to the phone.
 */
const identifier = { email: optional(filled), phone: optional(filled) };

export function auth(api: Api): void {
  api.open(
    'POST /user/check-user-name',
    identifier,
    ({ world, body, request }): IdentifierCheck => {
      const person = world.person(body.email ?? body.phone);
      // The links are built on the origin of this request, so they lead back to the host the app
      // is already talking to.
      const { origin } = new URL(request.url);
      // Spreading a missing person or a falsy sso adds nothing, so the two sso fields appear only
      // for people who sign in that way.
      return {
        exists: Boolean(person),
        ...(person?.sso && {
          sso_url: `${origin}/sso/login?company=corp`,
          sso_redirect_url: `${origin}/sites/app/saml/sso`,
        }),
      };
    },
  );

  api.open(
    'POST /auth/requires-2fa',
    {
      ...identifier,
      password: optional(text),
      action: optional(oneOf('register')),
      invite_code: optional(filled),
    },
    ({ world, body }): TwoFactorRequirement => {
      // Somebody registering has no account to look up, so the invite alone decides. An invite
      // that vouches gives requires_2fa false, which agrees with register, where such an invite
      // replaces the code.
      if (body.action === 'register') {
        const invite = inviteOf(body.invite_code);
        if (!invite) throw refuse(404, 'This invite code is not valid');
        return { requires_2fa: !invite.vouches };
      }
      // The password is checked first, so factorOf is asked to send something only for a person
      // who knows it.
      const person = identify(world, body.email ?? body.phone, body.password ?? '');
      return factorOf(world, person, { send: true });
    },
  );

  api.open(
    'POST /auth/login',
    { username: filled, password: filled, otp: optional(filled) },
    ({ world, body, application }) => {
      // The order decides which refusal comes first: wrong password, then wrong app, then second
      // factor. A person in the wrong app is thus turned away before the factor is looked at.
      // authReply checks the app once more because register reaches it without this step.
      const person = identify(world, body.username, body.password);
      checkApp(person, application);
      checkFactor(world, person, body.otp);
      return authReply(world, person, application);
    },
  );

  api.open(
    'POST /auth/refresh',
    { refresh_token: filled },
    ({ world, body }): TokenPair => world.refresh(body.refresh_token),
  );

  // Ends the session of the token that came with this request, whereas setting a new password goes
  // through signOutEverywhere.
  api.on('GET /auth/logout', ({ world, token }) => {
    world.signOut(token);
    return done;
  });

  api.on('GET /user/delete-account', ({ world, me }) => {
    world.closeAccount(me);
    return done;
  });

  registration(api);
  recovery(api);
}

/**
 * Tokens that send-otp hands out and register accepts in place of a code. Set.delete answers true
 * only while the token is still there, so each one serves a single registration.
 */
const bypassTokens = part(() => new Set<string>());

/**
 * Registration takes two requests: send-otp delivers a code or a bypass token, and register
 * redeems it. A code is redeemed together with the address it went to, so both requests must name
 * the same one.
 */
function registration(api: Api): void {
  api.open(
    'POST /auth/send-otp',
    { ...identifier, resend: flag, channel: optional(oneOf('sms', 'whatsapp')) },
    ({ world, body }): Sent<OtpSendReply> => {
      // The default channel matters only for a phone number. With an email present, the code goes
      // by email whatever channel was asked for.
      const { email, phone, channel = 'whatsapp' } = body;
      const to = email ?? phone;
      if (!to) throw refuse(400, 'An email address or a phone number is needed');
      // Refusing here saves sending a code that could not be used. register looks again, since the
      // account may have been created between the two requests.
      if (world.person(to)) throw refuse(409, 'There is an account with this name already');
      // This employer's mail server vouches for its people.
      if (email?.endsWith('@corp.example')) {
        const bypass_token = randomUUID();
        bypassTokens(world).add(bypass_token);
        return { skip_otp: true, bypass_token };
      }
      const by = email ? 'email' : channel;
      codes(world).send({
        purpose: 'register',
        to,
        by,
        text: (code) => `${code} is your code to create an account`,
      });
      return email ? {} : { channel, supported_channels: { sms: true } };
    },
  );

  api.open(
    'POST /auth/register',
    {
      ...identifier,
      name: filled,
      password: filled,
      primary_username: oneOf('email', 'phone'),
      email_otp: optional(filled),
      otp: optional(filled),
      bypass_token: optional(filled),
      invite_code: optional(filled),
      verify: optional(flag),
      installation_id: optional(filled),
    },
    ({ world, body, application }) => {
      const { email, phone, name, password } = body;
      // primary_username picks the address that the code must belong to. If that one is missing
      // the request is refused, even when the other was sent.
      const to = body.primary_username === 'email' ? email : phone;
      if (!to) throw refuse(400, 'An email address or a phone number is needed');
      // Either address being taken is enough to refuse, because each of them can later be used to
      // find the account.
      if (world.person(email) || world.person(phone))
        throw refuse(409, 'There is an account with this name already');
      // Stands before the bypass token is looked up, so a password that is too short does not use
      // the token up and the person can try again with it.
      checkPassword(password);

      // Evaluated from left to right, and the first match ends it: with a vouching invite the
      // bypass token is not spent. Putting off a phone number needs verify to be exactly false;
      // leaving it out still calls for a code.
      const isVouchedFor =
        inviteOf(body.invite_code)?.vouches ||
        bypassTokens(world).delete(body.bypass_token ?? '') ||
        // A phone number may be verified later.
        (body.primary_username === 'phone' && body.verify === false);
      // The result of take is not used, so this step relies on it to throw when the code does not
      // fit. Nothing has been added to the world at this point.
      if (!isVouchedFor) codes(world).take('register', (body.email_otp ?? body.otp)?.trim(), to);
      const person = addPerson(world, application, { email, phone, name, password });
      return authReply(world, person, application);
    },
  );
}

/** Who has proved by a code that the account is theirs, by the cookie that the proof set. */
const recoveries = part(() => new Map<string, Person>());

/**
 * Each step hands the next its proof: first a code sent to the person, then a cookie whose random
 * value is a key into recoveries. The last step finds the person by that key and takes no name
 * from the body.
 */
function recovery(api: Api): void {
  api.open('POST /auth/forgot-password', identifier, ({ world, body }) => {
    const to = body.email ?? body.phone;
    if (!to || !world.person(to)) throw refuse(404, 'There is no account with this name');
    // The code is made here, unlike the one for registration: the first six characters of a UUID
    // in capitals, so one that starts with 1b9d6bcd gives 1B9D6B.
    codes(world).send({
      purpose: 'recovery',
      to,
      by: body.email ? 'email' : 'sms',
      code: randomUUID().slice(0, 6).toUpperCase(),
      text: (code) => `${code} is your code to set a new password`,
    });
    return done;
  });

  api.open('POST /auth/verify', { token: filled }, ({ world, body, setCookie }) => {
    // The request carries only the code, and take gives back the name it was sent to. The account
    // is looked up afresh because it may have been closed since then.
    const person = world.person(codes(world).take('recovery', body.token));
    if (!person) throw refuse(404, 'There is no account with this name');
    const proof = randomUUID();
    recoveries(world).set(proof, person);
    setCookie('recovery', proof);
    return done;
  });

  api.open('POST /auth/password', { password: filled }, ({ world, body, cookies }) => {
    const proof = cookies.recovery ?? '';
    const person = recoveries(world).get(proof);
    if (!person) throw refuse(401, 'Please enter the recovery code first');
    // Checked before the proof is deleted, so that after a password that is too short the same
    // cookie still works. Once a password is accepted the proof is gone, and another change needs
    // a new code.
    checkPassword(body.password);
    recoveries(world).delete(proof);
    person.password = body.password;
    // Sessions opened with the old password should not outlive it.
    world.signOutEverywhere(person);
    return done;
  });
}
