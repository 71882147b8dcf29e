import type { BasicDetails, genders, ProfileUser } from '../../app/account/profile/api';
import type { Sent } from '../../app/core/kinds';
import { type Api, done } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, oneOf, optional, zone } from '../shape.ts';
import { part, type World } from '../world.ts';
import { codes } from './codes.ts';
import { formOf, keepFile } from './uploads.ts';

const CODES = `
  AF AX AL DZ AS AD AO AI AQ AG AR AM AW AU AT AZ BS BH BD BB BY BE BZ BJ BM BT BO BQ BA BW BR IO BN
  BG BF BI CV KH CM CA KY CF TD CL CN CX CC CO KM CG CD CK CR CI HR CU CW CY CZ DK DJ DM DO EC EG SV
  GQ ER EE SZ ET FK FO FJ FI FR GF PF GA GM GE DE GH GI GR GL GD GP GU GT GG GN GW GY HT VA HN HK HU
  IS IN ID IR IQ IE IM IL IT JM JP JE JO KZ KE KI KP KR KW KG LA LV LB LS LR LY LI LT LU MO MG MW MY
  MV ML MT MH MQ MR MU YT MX FM MD MC MN ME MS MA MZ MM NA NR NP NL NC NZ NI NE NG NU NF MK MP NO OM
  PK PW PS PA PG PY PE PH PN PL PT PR QA RE RO RU RW BL SH KN LC MF PM VC WS SM ST SA SN RS SC SL SG
  SX SK SI SB SO ZA GS SS ES LK SD SR SJ SE CH SY TW TJ TZ TH TL TG TK TO TT TN TR TM TC TV UG UA AE
  GB US UM UY UZ VU VE VN VG VI WF EH YE ZM ZW`;
const names = new Intl.DisplayNames('en', { type: 'region' });
const countries = CODES.trim()
  .split(/\s+/)
  .map((short_code) => ({ short_code, name: names.of(short_code) ?? short_code }))
  .sort((a, b) => a.name.localeCompare(b.name));

/** What people have told of themselves beside their name. */
type Details = Partial<Omit<ProfileUser, 'name' | 'email' | 'phone' | 'img' | 'country'>> & {
  country?: string;
};
const allDetails = part(
  () =>
    new Map<number, Details>([
      [
        1,
        {
          gender: 'Female',
          birth_date: '1990-05-05T00:00:00.000Z',
          country: 'US',
          timezone: 'America/New_York',
          is_email_verified: true,
        },
      ],
      [
        3,
        {
          gender: 'Rather not say',
          birth_date: '1984-11-30T12:00:00.000Z',
          country: 'FR',
          timezone: 'Europe/Paris',
          is_email_verified: true,
          is_phone_verified: true,
        },
      ],
    ]),
);
function detailsOf(world: World, { id }: Person): Details {
  const details = allDetails(world).get(id) ?? {};
  allDetails(world).set(id, details);
  return details;
}

/** The zone in which a person's days are counted. */
export const zoneOf = (world: World, me: Person): string => detailsOf(world, me).timezone || 'UTC';

const gender = oneOf<(typeof genders)[number]>('Male', 'Female', 'Rather not say');
const contact = { email: optional(filled), phone: optional(filled) };

/** The address or number that a code goes to. Nobody can take what belongs to somebody else. */
function contactOf(world: World, me: Person, { email, phone }: { email?: string; phone?: string }) {
  const to = email ?? phone;
  if (!to || (email && phone)) throw refuse(400, 'An email address or a phone number is needed');
  if (phone && !/^\+\d+ \d+$/.test(phone)) throw refuse(400, 'This is no phone number');
  const owner = world.person(to);
  if (owner && owner !== me) throw refuse(409, 'Another account has this already');
  return to;
}

/** The account as its owner sees and changes it. */
export function profile(api: Api): void {
  api.on('GET /user/basic-details', ({ me, world, request }): Sent<BasicDetails> => {
    const { country, ...details } = detailsOf(world, me);
    return {
      user: {
        name: me.name,
        email: me.email,
        phone: me.phone,
        img: new URL(me.image, request.url).href,
        gender: '',
        birth_date: '',
        timezone: '',
        is_email_verified: false,
        is_phone_verified: false,
        ...details,
        country: countries.find(({ short_code }) => short_code === country) ?? null,
      },
      countries,
    };
  });

  api.on('GET /user/timezone', ({ me, world }) => ({ timezone: zoneOf(world, me) }));

  api.on(
    'POST /user/update-user-details',
    {
      name: optional(filled),
      birthDate: optional(filled),
      gender: optional(gender),
      timezone: optional(filled),
      countryCode: optional(filled),
    },
    ({ me, world, body }) => {
      const { name, birthDate, gender, timezone, countryCode } = body;
      if (birthDate && !(Date.parse(birthDate) < Date.now()))
        throw refuse(400, 'This date of birth is not possible');
      if (timezone && !zone(timezone)) throw refuse(400, 'This time zone does not exist');
      if (countryCode && !countries.some(({ short_code }) => short_code === countryCode))
        throw refuse(400, 'This country does not exist');
      if (name && name.length > 100) throw refuse(400, 'The name is too long');
      if (name) me.name = name;
      const told = { birth_date: birthDate, gender, timezone, country: countryCode };
      const given = Object.entries(told).filter(([, value]) => value !== undefined);
      Object.assign(detailsOf(world, me), Object.fromEntries(given));
      return done;
    },
  );

  api.on('POST /user/update-user-image', async ({ me, world, request }) => {
    const picture = (await formOf(request)).get('imageData');
    if (!(picture instanceof File) || !picture.type.startsWith('image/'))
      throw refuse(400, 'Please choose a picture');
    me.image = keepFile(world, picture);
    return done;
  });

  api.on('POST /user/profile/send-otp', contact, ({ me, world, body }) => {
    const to = contactOf(world, me, body);
    codes(world).send({
      purpose: 'profile',
      to,
      by: body.email ? 'email' : 'sms',
      text: (code) => `${code} is your code to confirm ${to}`,
    });
    return done;
  });

  api.on('POST /user/profile/verify-otp', { ...contact, otp: filled }, ({ me, world, body }) => {
    const to = contactOf(world, me, body);
    codes(world).take('profile', body.otp, to);
    if (body.email) me.email = to;
    else me.phone = to;
    const proof = body.email ? 'is_email_verified' : 'is_phone_verified';
    detailsOf(world, me)[proof] = true;
    return done;
  });
}
