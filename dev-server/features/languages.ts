/*
 * Answers the app's questions about languages: which ones there are, which translations are known
 * for one of them, and how a list of texts reads in it. Both translation routes draw on the same
 * table, TEXTS, which has entries for German alone. They treat a gap differently: the GET route
 * simply has no row for it, while the POST route sends the text back with the language code behind
 * it. The names of the care services are served here too, straight from the care module. Nothing
 * is stored, so the routes can be called in any order.
 */
import type { getServiceNames, LanguageOption } from '../../app/core/i18n/api';
import type { TranslationRow } from '../../app/core/i18n/translationDb';
import type { AnswerTo, Api } from '../api.ts';
import { services } from '../care/services.ts';
import { filled, listOf, record } from '../shape.ts';

/**
 * The code is what ties this list to the rest: it is the same kind of key that TEXTS uses and that
 * the routes take in their path. A language may stand here without a table in TEXTS, as Spanish
 * does; its texts then come back marked. The local_name is the language's name for itself, so that
 * people can find their own in the list.
 */
const LANGUAGES: LanguageOption[] = [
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

    home: 'Start',
    experts: 'Fachleute',
    therapist: 'Therapie',
    profile: 'Profil',
    more: 'Mehr',
    'chat-main': 'Schreib jetzt mit uns ...',
    'head-greet-morning': 'Guten Morgen',
    'head-greet-afternoon': 'Guten Tag',
    'head-greet-evening': 'Guten Abend',
    hi: 'Hallo',
    'chat-tagLine-home': 'Seelischer Beistand, Beratung und Gesundheitscoaching',
    'water-tracker': 'Wasser',
    'blood-pressure': 'Blutdruck',
    'diabetes-tracker': 'Diabetes',
    'weight-tracker': 'Gewicht',
    'sleep-tracker': 'Schlaf',
    'diet-planner': 'Ernährung',
    challenges: 'Challenges',
    'program-comp-head': 'Zevanor-Programme',
    'program-comp-text': 'Tu etwas für Körper und Seele, wann und wo immer du willst.',
    'care-head': 'Unsere Pläne',
    'care-text':
      'Pläne für seelisches Wohlbefinden, Diabetes, Yoga, PCOS, Ernährung oder Fitness, die dich unterstützen',
    'care-button': 'Pläne ansehen',
    'challenges-text': 'Spannende Challenges wie der Schritt-Marathon und mehr.',
    'challenges-button': 'Entdecken',
    tasks: 'Aufgaben',
    'choose-expert-pathway-now': 'Wähle jetzt einen Weg, den Fachleute gestaltet haben! ',
    'self-care': 'Selbstfürsorge',
    meditation: 'Meditation',
    journal: 'Tagebuch',
    explore: 'Entdecken',
    sessions: 'Sitzungen',
    assessments: 'Selbsttests',
    'emotional-tag': 'Seelischer Beistand und Coaching',
    'ai-stress-tracker': 'KI-Stress-Tracker',
    'help-therapy': 'Brauchst du Hilfe? Buche eine Therapiesitzung.',
    'help-therapy-sub':
      'Approbierte Therapeutinnen und Therapeuten begleiten dich durch deine Probleme',
    'how-works': 'So funktioniert es',

    account: 'Konto',
    insights: 'Auswertungen',
    appointments: 'Termine',
    language: 'Sprache',
    'subscription-billing': 'Abonnement und Abrechnung',
    billing: 'Abrechnung',
    'buy-plan': 'Plan kaufen',
    'invite-code': 'Einladungscode',
    'refer-a-friend': 'Freunde einladen',
    actions: 'Aktionen',
    support: 'Hilfe',
    feedback: 'Rückmeldung',
    'danger-zone': 'Gefahrenbereich',
    'delete-account': 'Konto löschen',
    'delete-text':
      'Du bist dabei, dein Konto zu löschen. Das ist endgültig und lässt sich nicht rückgängig machen. Bei Fragen schreib uns an',
    continue: 'Weiter',
    terms: 'Nutzungsbedingungen',
    'privacy-policy': 'Datenschutzerklärung',
    refunds: 'Erstattungen',
    'rate-us': 'Bewerte uns:',
    'rate-text': 'Sag uns bitte, was du von uns hältst:',
    'rate-bad': 'Das tut uns leid! Sag uns, was dich stört',
    'rate-good': 'Juhu! Wir freuen uns über deine Bewertung im App Store oder Play Store!',
    later: 'Später',
    submit: 'Absenden',

    'todays-plan': 'Dein Plan für heute',
    'today-plan': 'Dein Plan für heute',
    'complete-daily-wellness-activities': 'Jeden Tag etwas, das dir guttut',
    'your-activities': 'Deine Aktivitäten',
    points: 'Punkte',
    point: 'Punkt',
    'skip-activity': 'Aktivität überspringen',
    'skip-activity-confirm': 'Möchtest du diese Aktivität wirklich überspringen?',
    no: 'Nein',
    yes: 'Ja',
    'activity-marked-complete': 'Aktivität erledigt!',
    'failed-to-complete-activity': 'Das hat nicht geklappt',
    'unable-to-open-link': 'Der Link lässt sich nicht öffnen. Bitte versuche es noch einmal.',
    'please-try-again': 'Bitte versuche es noch einmal.',
    activity: 'Aktivität',
    'not-interested': 'Kein Interesse',
    all: 'Alle',
    'your-pathway': 'Dein Weg',
    'focus-area': 'Schwerpunkte',
    'select-key-concern-areas': 'Wähle, was dir gerade am wichtigsten ist',
    'choose-focus-area': 'Schwerpunkte wählen',
    'your-stats': 'Deine Zahlen',
    'complete-daily-activity-quelmo-points': 'Erledige deine Aktivitäten und sammle Quelmo-Punkte',
    'activity-completed': 'Heute erledigt',
    'todays-activity': 'Noch heute',
    'quelmo-points': 'Quelmo-Punkte',
    'todays-goal': 'Dein Ziel für heute',
    'todays-goal-sub': 'Jeden Tag ein paar Minuten nur für dich.',
    'no-task-available-now': 'Gerade gibt es nichts zu tun',
    'stay-tuned-exciting-activities-are-on-the-way': 'Bald kommt wieder etwas Schönes',
    'view-all': 'Alle ansehen',
    'your-journey-so-far': 'Dein Weg bis hierher',
    'completed-activities': 'Erledigte Aktivitäten',
    prev: 'Zurück',
    next: 'Weiter',
    'page-of': 'Seite {page} von {totalPage}',
    'complete-activity-to-get-status': 'Hier steht bald, was du geschafft hast.',
    'available-services': 'Unsere Angebote',
    'choose-a-service-to-get-started': 'Wähle eines aus, um zu beginnen.',

    discover: 'Entdecken',
    meditate: 'Meditieren',
    sleep: 'Schlafen',
    'featured-on-Quelmo': 'Ausgewählt auf Quelmo',
    'see-all': 'Alle ansehen',
    'browse-by-categories': 'Nach Themen stöbern',
    'popular-categories': 'Beliebte Themen',
    'browse-by-time': 'Nach Dauer stöbern',
    'featured-categories': 'Ausgewählte Sammlungen',
    'your-favorites': 'Deine Lieblinge',
    'your-liked-media': 'Was dir gefällt',
    'you-have-not-liked-any-media-yet': 'Dir gefällt noch nichts. Tippe auf ein Herz.',
    'featured-media': 'Ausgewählte Medien',
    'no-featured-media-found': 'Gerade ist nichts ausgewählt.',

    hotline: 'Krisentelefon',
    loading: 'Wird geladen',
    'emergency-support': 'Hilfe in der Not',
    'support-247-assistance': 'Rund um die Uhr für dich erreichbar',
    'current-region': 'Dein Land',
    select: 'Auswählen',
    copy: 'Kopieren',
    'no-phone-available': 'Keine Nummer bekannt. Bitte wähle ein Land.',
    'swipe-to-call-emergency': 'Wische, um das Krisentelefon anzurufen',
    'swipe-to-call': 'Zum Anrufen wischen',
    'select-country': 'Land auswählen',
    'search-here': 'Suchen ...',
    'no-countries-found': 'Kein Land gefunden',
    'try-different-search': 'Versuche es mit einem anderen Wort',
    error: 'Fehler',
    'no-phone-select-country': 'Keine Telefonnummer bekannt. Bitte wähle ein Land.',
    success: 'Erledigt',
    'phone-copied': 'Die Nummer ist in der Zwischenablage',
    'call-not-supported': 'Anrufen geht hier nicht',
    'unable-to-initiate-call':
      'Der Anruf lässt sich nicht starten. Du kannst die Nummer kopieren und selbst wählen.',
    'copy-number': 'Nummer kopieren',
    ok: 'OK',
  },
};

/**
 * None of these handlers reads the person or the world, so a reply depends on the path and the
 * body alone.
 */
export function languages(api: Api): void {
  api.open('GET /user/language-list', () => LANGUAGES);

  // Turns the table of one language into numbered rows. For "de" the first row is id 1, token
  // "welcome-to", value "Willkommen bei", language "de". The ids are only positions in the table:
  // a new text put in the middle of TEXTS moves the ids of all rows after it, so the token is what
  // names a text. A code without a table, such as "fr", gives an empty list and no error.
  api.open('GET /user/language/:code', ({ params: { code = '' } }): { data: TranslationRow[] } => ({
    data: Object.entries(TEXTS[code] ?? {}).map(([token, value], i) => ({
      id: i + 1,
      token,
      value,
      language: code,
    })),
  }));

  // Each item brings the token together with the text itself, because the server has no source
  // texts of its own: when a translation is missing, the sent value is all it can answer with.
  const texts = listOf(record({ token: filled, value: filled }));
  // For "de", the token "cancel" with the value "Cancel" gives "Abbrechen". For "fr" the same item
  // gives "Cancel (fr)", and a token that the German table lacks gives its value with " (de)"
  // behind it.
  api.open('POST /translation/:code', texts, ({ params, body }) => {
    // A code without a table falls back to an empty one, so every text of that language is marked.
    // This holds for "en" as well, which has no table either.
    const known = TEXTS[params.code] ?? {};
    // The reply is an object from token to text, not rows as in the GET route. A token that is
    // sent twice appears once, with the result of its last item, and an empty list gives an empty
    // object. Placeholders are not filled in here: "page-of" leaves as "Seite {page} von
    // {totalPage}".
    return Object.fromEntries(
      body.map(({ token, value }) => [token, known[token] ?? `${value} (${params.code})`]),
    );
  });

  // The return type is taken from the app's own getServiceNames, so the type check complains here
  // when the app comes to expect another shape than services has.
  api.on('GET /user/service-details', (): AnswerTo<typeof getServiceNames> => services);
}
