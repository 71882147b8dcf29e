import { STORAGE } from '../config/constants/storage';
import type { RouteTarget } from '../links/parseUrl';
import { navigationRef } from '../navigation/navigationRef';
import { storage } from '../platform/storage';
import { onSessionEnd } from '../session/endSession';

/** The screen over which the camera was opened, and when. */
interface Place extends RouteTarget {
  since: number;
}
/** Left by a run of the app that ended meanwhile. */
let left: Place | null = null;
onSessionEnd(() => {
  // The next user must not be handed somebody else's photo.
  left = null;
});

/** After this time the app opens on its home again. */
const SOON_MS = 30 * 60_000;

/**
 * Android often ends an app while the camera lies over it. The user, and the photo, then have to
 * find their way back to where they were.
 */
export async function overCamera<T>(work: () => Promise<T>): Promise<T> {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const place = route && { route: route.name, params: route.params, since: Date.now() };
  await storage.set(STORAGE.cameraPlace, place ?? null).catch(() => {});
  try {
    return await work();
  } finally {
    await storage.set(STORAGE.cameraPlace, null).catch(() => {});
  }
}

/** For the start: where the user was when the app ended under the camera. */
export async function returnFromCamera(): Promise<RouteTarget | null> {
  left = await storage.get<Place>(STORAGE.cameraPlace);
  if (!left) return null;
  await storage.set(STORAGE.cameraPlace, null);
  const { route, params, since } = left;
  return Date.now() - since < SOON_MS ? { route, params } : null;
}

/** Since when this screen waits for a photo from such a camera. Told once. */
export function cameraSince({ route, params }: RouteTarget): number | undefined {
  // An id may have been a text before the restart, and be a number now.
  const here = new Map(Object.entries(params ?? {}).map(([name, value]) => [name, String(value)]));
  const wanted = Object.entries(left?.params ?? {});
  const isHere =
    left?.route === route && wanted.every(([name, value]) => here.get(name) === String(value));
  if (!isHere) return undefined;
  const { since } = left ?? {};
  left = null;
  return since;
}
