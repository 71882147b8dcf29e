import type { Api } from '../api.ts';
import { filled, listOf, record } from '../shape.ts';
import { services, tiles } from './account.ts';

const LANGUAGES = [
  { code: 'en', name: 'English', local_name: 'English' },
  { code: 'de', name: 'German', local_name: 'Deutsch' },
  { code: 'es', name: 'Spanish', local_name: 'Español' },
  { code: 'fr', name: 'French', local_name: 'Français' },
  { code: 'hi', name: 'Hindi', local_name: 'हिन्दी' },
  { code: 'pt', name: 'Portuguese', local_name: 'Português' },
];

/** A few real translations; every other text is marked with its language, so that a gap shows. */
const TEXTS: Record<string, Record<string, string>> = {
  de: {
    'welcome-to': 'Willkommen bei',
    'welcome-subhead': 'Wir begleiten dich auf dem Weg zu deinen Zielen',
    'get-started': 'Los geht’s',
    'want-logout': 'Möchtest du dich abmelden?',
    cancel: 'Abbrechen',
    logout: 'Abmelden',
    securePrivate: 'Sicher und privat',
  },
};

export function languages(api: Api): void {
  api.open('GET /user/language-list', () => LANGUAGES);

  api.open('GET /user/language/:code', ({ params }) => ({
    data: Object.entries(TEXTS[params.code ?? ''] ?? {}).map(([token, value], i) => ({
      id: i + 1,
      token,
      value,
      language: params.code,
    })),
  }));

  const texts = listOf(record({ token: filled, value: filled }));
  api.open('POST /translation/:code', async ({ params, request }) => {
    const asked = await request.json();
    if (!texts(asked)) throw new Error('A list of texts is expected');
    const known = TEXTS[params.code ?? ''] ?? {};
    return Object.fromEntries(
      asked.map(({ token, value }) => [token, known[token] ?? `${value} (${params.code})`]),
    );
  });

  api.on('GET /user/tiles-details', () => tiles.map(({ id, name }) => ({ id, name })));
  api.on('GET /user/service-details', () => services);
}
