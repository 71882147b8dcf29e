/*
 * Keeps, per user and type of health data, whether it is synced, by which phone and tracker app,
 * and the samples received. typeOf turns the text of the path into a known type, syncOf finds or
 * creates the record for it, and the handlers change that record in place. Syncing has to be
 * started before samples are accepted; for Android the start also settles the source through
 * changeApp, as the source endpoint does later. Stopping keeps the record, and its samples too
 * unless their deletion is asked for.
 */
import type { HealthDataServices } from '../../app/health-sync/api';
import type {
  DeviceSample,
  HealthDataType,
  HealthSyncInfo,
  TrackerAppInfo,
} from '../../app/health-sync/records';
import { type AnswerTo, type Api, done } from '../api.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { filled, flag, id, listOf, moment, number, optional, record } from '../shape.ts';
import { part, type World } from '../world.ts';

const TYPES: HealthDataType[] = [
  'steps',
  'heart_rate',
  'distance',
  'total_calories',
  'active_calories',
  'sleep',
];

interface SourceApp extends Pick<TrackerAppInfo, 'id' | 'bundle_id' | 'name'> {
  is_recommended?: boolean;
  setup_guide_link?: string;
  /** A white drawing on this colour. */
  color: string;
  drawing: string;
}

/**
 * The order counts: appsFor takes the first two for sleep, and the seeds in healthSyncs pick
 * theirs by position. An app added in front would shift both.
 */
const APPS: SourceApp[] = [
  {
    id: 11,
    bundle_id: 'example.stridely.app',
    name: 'Stridely',
    is_recommended: true,
    setup_guide_link: 'set-up-stridely',
    color: '#12a594',
    drawing: 'M28 78l20-26 16 16 28-36M74 32h18v18',
  },
  {
    id: 12,
    bundle_id: 'example.pulseband.watch',
    name: 'Pulseband Companion',
    setup_guide_link: 'set-up-pulseband',
    color: '#e5484d',
    drawing: 'M20 62h20l10-26 18 50 10-24h22',
  },
  {
    id: 13,
    bundle_id: 'example.northtrail.outdoor',
    name: 'Northtrail Outdoor & Hiking Diary',
    color: '#5b5bd6',
    drawing: 'M22 88l24-48 16 28 10-16 26 36z',
  },
];

/** Wearables that measure no sleep are no source of it. */
const appsFor = (type: HealthDataType) => (type === 'sleep' ? APPS.slice(0, 2) : APPS);

export interface HealthSync {
  isOn: boolean;
  device_id?: string;
  device?: string;
  /**
   * Set by changeApp; a start from iOS leaves it as it is.
   */
  app?: SourceApp;
  /**
   * When syncing last went from off to on.
   */
  created_at?: string;
  /**
   * When samples last arrived; a forced change of source that drops them clears it as well.
   */
  last_updated?: string;
  /** By source and start, so that what is sent again changes nothing. */
  samples: Map<string, DeviceSample>;
}

const startOf = (sample: DeviceSample) => ('start' in sample ? sample.start : sample.timestamp);
/**
 * A sample of the same source and start replaces the former one, even with another value: source
 * 'a' at 1000 has the key 'a 1000' both times.
 */
const keep = ({ samples }: HealthSync, sample: DeviceSample) =>
  samples.set(`${sample.source} ${startOf(sample)}`, sample);

const HOUR = 3_600_000;

/** A few readings of former days by these apps. */
function synced(daysAgo: number, sync: Partial<HealthSync>, ...sources: string[]): HealthSync {
  // Each source gets twenty readings two hours apart, a second source one hour after the first.
  // For 4 days and one source they run from 96 to 58 hours ago, with values from 80 to 156.
  const from = Date.now() - daysAgo * 24 * HOUR;
  const made: HealthSync = { isOn: false, samples: new Map(), ...sync };
  sources.forEach((source, i) => {
    for (let hour = 0; hour < 20; hour += 1) {
      keep(made, { timestamp: from + (hour * 2 + i) * HOUR, value: 80 + hour * 4, source });
    }
  });
  return made;
}

/** What is synced of whom: "1 steps". Each kind of Maya's shows another state. */
export const healthSyncs = part(() => {
  // Choosing another app meets a different answer for each of the last three seeds: distance has a
  // source that is not in APPS, total_calories has two sources, and active_calories has one known
  // source.
  const [stridely, pulseband] = APPS;
  const ago = (days: number) => new Date(Date.now() - days * 24 * HOUR).toISOString();
  const onOldPhone = { isOn: true, device_id: 'an-old-phone', device: 'Fairwind Mini 3' };
  const heartRate = { ...onOldPhone, app: pulseband, created_at: ago(80), last_updated: ago(2) };
  return new Map<string, HealthSync>([
    ['1 heart_rate', synced(4, heartRate, 'example.pulseband.watch')],
    ['1 distance', synced(30, {}, 'example.closed.runner')],
    ['1 total_calories', synced(30, {}, 'example.stridely.app', 'example.pulseband.watch')],
    ['1 active_calories', synced(30, { app: stridely }, 'example.stridely.app')],
  ]);
});

function typeOf(text: string): HealthDataType {
  const type = TYPES.find((one) => one === text);
  if (!type) throw refuse(404, 'There is no such health data');
  return type;
}

/**
 * Stores a fresh record at once, so what a handler then sets on it is still there at the next
 * request. The type should come from typeOf, which keeps unknown keys out of the map.
 */
function syncOf(world: World, me: Person, type: HealthDataType): HealthSync {
  const key = `${me.id} ${type}`;
  const sync = healthSyncs(world).get(key) ?? { isOn: false, samples: new Map() };
  healthSyncs(world).set(key, sync);
  return sync;
}

/** Data of several apps would count the same steps twice, so there is one source at a time. */
function changeApp(sync: HealthSync, type: HealthDataType, appId: string, isForced: boolean) {
  const app = appsFor(type).find((one) => String(one.id) === appId);
  if (!app) throw refuse(400, 'This tracker app is not supported');
  // Judged by the samples held, not by sync.app: without samples any supported app may be chosen
  // unforced.
  const sources = [...new Set([...sync.samples.values()].map(({ source }) => source))];
  const old = sources.find((source) => source !== app.bundle_id);
  if (old && !isForced) {
    // Two sources clash with every choice, even if the chosen app is one of them, since the other
    // remains.
    if (sources.length > 1) {
      throw refuse(409, 'Your data have several sources', { code: 'multiple_data_source_exist' });
    }
    // With samples of Stridely alone, choosing app 12 finds Stridely as the old source and names
    // it in the refusal, while choosing app 11 finds no old source and passes.
    const known = APPS.find(({ bundle_id }) => bundle_id === old);
    throw known
      ? refuse(409, 'Your data have another source', {
          code: 'new_source_not_match',
          old_tracker_app_name: known.name,
        })
      : refuse(409, 'This source has closed', { code: 'data_source_not_supported' });
  }
  // The refusals come before any change, so a refused choice leaves the sync as it was. A forced
  // one starts over with an empty map, or readings of both apps would lie side by side.
  if (old) Object.assign(sync, { samples: new Map(), last_updated: undefined });
  sync.app = app;
}

const period = record({ source: filled, start: number, end: number });
const reading = record({ source: filled, timestamp: number, value: number });
const sample = (v: unknown): v is DeviceSample => period(v) || reading(v);

export function healthData(api: Api): void {
  api.on(
    'GET /health-data/status/:type',
    ({ me, world, params }): AnswerTo<typeof HealthDataServices.get_info> => {
      // Whatever is not taken out here goes to the client through the spread, so a new field of
      // HealthSync would show up in the answer too. The samples stay behind.
      const { isOn, app, samples, ...sync } = syncOf(world, me, typeOf(params.type));
      const status: HealthSyncInfo['status'] = isOn ? 'syncing' : 'not-syncing';
      const tracker_app = app ? { id: app.id, name: app.name, bundle_id: app.bundle_id } : null;
      return { status, ...sync, tracker_app };
    },
  );

  api.on('GET /health-data/start-sync/:type', ({ me, world, params, query }) => {
    const type = typeOf(params.type);
    const sync = syncOf(world, me, type);
    const { device, device_id, platform, tracker_app_id, force_sync } = query;
    if (!device || !device_id) throw refuse(400, 'Which phone is this?');
    if (platform === 'android') {
      if (!tracker_app_id) throw refuse(400, 'Please choose a tracker app');
      // Has to run before isOn is set, or a refused app would leave the sync switched on.
      changeApp(sync, type, tracker_app_id, force_sync === 'true');
    } else if (platform !== 'ios' || tracker_app_id) throw refuse(400, 'The platform is unknown');
    // Asked again, after a lost answer, it keeps the time of its set-up.
    if (!sync.isOn) sync.created_at = new Date().toISOString();
    Object.assign(sync, { isOn: true, device, device_id });
    return done;
  });

  api.on('GET /health-data/stop-sync/:type', ({ me, world, params, query }) => {
    const sync = syncOf(world, me, typeOf(params.type));
    sync.isOn = false;
    // Samples that stay still bind the choice of app when syncing is started again.
    if (query.delete_tracker_data === 'true') sync.samples.clear();
    return done;
  });

  api.on(
    'PATCH /health-data/source/:type',
    { tracker_app_id: id, force_sync: flag },
    ({ me, world, params, body }) => {
      const type = typeOf(params.type);
      // changeApp compares ids as text, because the start endpoint takes its id from the query.
      changeApp(syncOf(world, me, type), type, String(body.tracker_app_id), body.force_sync);
      return done;
    },
  );

  // The addresses are resolved against the request's own, so they carry the host by which the
  // client reached the server. The icon leads to the open endpoint below, which draws it from the
  // colour and drawing left out here.
  api.on(
    'GET /health-data/tracker-apps/:type',
    ({ params, request }): AnswerTo<typeof HealthDataServices.get_tracker_apps> =>
      appsFor(typeOf(params.type)).map(({ color, drawing, setup_guide_link, ...app }) => ({
        ...app,
        icon: new URL(`/static/tracker-apps/${app.id}.svg`, request.url).href,
        setup_guide_link:
          setup_guide_link && new URL(`/sites/content/${setup_guide_link}/`, request.url).href,
      })),
  );

  api.open('GET /static/tracker-apps/:file', ({ params }) => {
    const app = APPS.find((one) => params.file === `${one.id}.svg`);
    if (!app) throw refuse(404, 'There is no such picture');
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120"><rect width="120" height="120" fill="${app.color}"/><path d="${app.drawing}" fill="none" stroke="white" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/></svg>`;
    return new Response(svg, { headers: { 'content-type': 'image/svg+xml' } });
  });

  api.on(
    'POST /health-data/:type',
    {
      data: listOf(sample),
      device: filled,
      device_id: filled,
      start: optional(moment),
      end: optional(moment),
    },
    ({ me, world, params, body }) => {
      const sync = syncOf(world, me, typeOf(params.type));
      // Also refuses a type that was never started, as syncOf creates its record with isOn false.
      if (!sync.isOn) throw refuse(400, 'This data is not synced');
      for (const one of body.data) keep(sync, one);
      sync.last_updated = new Date().toISOString();
      return done;
    },
  );
}
