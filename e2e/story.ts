import {
  type Browser,
  test as base,
  expect,
  type FileChooser,
  type Locator,
  type Page,
  type WebSocketRoute,
} from '@playwright/test';
import type { RouteName, To } from '../app/core/navigation/route';
import { type LocalServer, startServer } from '../dev-server/server.ts';
import { moveDays } from '../dev-server/trackers/diary.ts';
import { signInOn } from './signInOn.ts';

export { expect };

export const CLIENT_APP = 'org.zevanor.quelmo.app';
export const PROVIDER_APP = 'org.zevanor.partner.app';

/** What the tests can be made to bear; the README tells how. */
const { LATE, SLOW, SPARING } = process.env;

interface PhoneOptions {
  edition?: string;
  /** The e-mail address of a demo account that is signed in already. */
  as?: string;
  /** The address that opened the app. */
  link?: string;
  /** An Android phone when absent. */
  system?: 'ios';
  /** The phone's time zone; Berlin's when absent. */
  timezoneId?: string;
  /**
   * Where the phone's clock begins. A story that moves the clock needs this: a clock that is replaced
   * while the app runs shows 1970 for a moment, and cannot stop the timers that were started before.
   */
  time?: number;
}

interface Stories {
  /** A server with a world of its own, so that stories run side by side. */
  server: LocalServer;
  /** Opens the app on a new phone; a story may have several. */
  openApp: (options?: PhoneOptions) => Promise<Page>;
}

export const test = base.extend<Stories & { scene: string | undefined }>({
  scene: [undefined, { option: true }],
  server: async ({ scene, timezoneId }, use) => {
    const server = await startServer({
      scene,
      quiet: true,
      lateness: LATE ? Number(LATE) : undefined,
    });
    moveDays(server.world, timezoneId ?? 'UTC');
    if (SPARING) server.faults.alter = (_, answer) => sparing(answer);
    await use(server);
    await server.close();
  },
  openApp: async ({ browser, server, contextOptions, viewport, hasTouch }, use) => {
    const phones: Page[] = [];
    await use(async (options = {}) => {
      if (options.timezoneId) moveDays(server.world, options.timezoneId);
      const settings = { ...contextOptions, viewport, hasTouch };
      const phone = await openPhone(browser, server, settings, options);
      phones.push(phone);
      return phone;
    });
    // Phones of a finished story would go on looking for their server. With an open page, the end of a
    // context takes a picture, though nothing has failed.
    for (const phone of phones) {
      await phone.close();
      await phone.context().close();
    }
  },
});

/** An answer without what holds nothing. Only `messages` are always there: a chat would have a hole. */
function sparing(answer: unknown): unknown {
  const isNothing = (value: unknown) =>
    value === null || value === '' || (Array.isArray(value) && value.length === 0);
  const text = JSON.stringify(answer, function (this: unknown, name, value) {
    const isField = name !== '' && !Array.isArray(this);
    return isField && name !== 'messages' && isNothing(value) ? undefined : value;
  });
  return JSON.parse(text);
}

async function openPhone(
  browser: Browser,
  server: LocalServer,
  settings: object,
  { edition = CLIENT_APP, as, link, system, timezoneId, time }: PhoneOptions,
): Promise<Page> {
  const context = await browser.newContext({ ...settings, ...(timezoneId && { timezoneId }) });
  if (time) await context.clock.install({ time });
  if (LATE) await context.routeWebSocket(/^/, delay);
  const page = await context.newPage();
  // Shown with a story that fails.
  page.on('pageerror', (error) => console.error(error.stack));
  page.on('console', (said) => said.type() === 'error' && console.error(said.text()));
  if (SLOW) {
    const browserOfPage = await context.newCDPSession(page);
    await browserOfPage.send('Emulation.setCPUThrottlingRate', { rate: Number(SLOW) });
  }
  if (as) await signInOn(page, server, as, edition);
  const query = new URLSearchParams({
    app: edition,
    ...(link && { link }),
    ...(system && { system }),
  });
  await page.goto(`${server.url}/?${query}`);
  return page;
}

/** What a connection carries is late as well, and keeps its order. */
function delay(phone: WebSocketRoute): void {
  const server = phone.connectToServer();
  const later = (pass: () => void) => void setTimeout(pass, 200);
  phone.onMessage((message) => later(() => server.send(message)));
  server.onMessage((message) => later(() => phone.send(message)));
}

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const home = (page: Page) => page.getByText('Home', { exact: true }).last();

/** Twice before anything is drawn anew, as a trembling hand does. */
export async function pressTwice(what: Locator): Promise<void> {
  await expect(what).toBeEnabled();
  await what.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
}

/** Where this stands, once it holds still. */
export async function boxOf(what: Locator) {
  await what.hover();
  const box = await what.boundingBox();
  if (!box) throw new Error('It cannot be seen');
  return box;
}

/** A finger's tap on the place where this begins now, whatever lies there later. */
export async function tapOn(what: Locator): Promise<() => Promise<void>> {
  const box = await boxOf(what);
  return () => what.page().touchscreen.tap(box.x + 20, box.y + box.height / 2);
}

/** Lays fingers on the screen: says where each of them is now, and nothing once all are up. */
export async function fingersOn(page: Page) {
  const screen = await page.context().newCDPSession(page);
  let areDown = false;
  return async (...fingers: { x: number; y: number }[]) => {
    const type = areDown ? 'touchMove' : 'touchStart';
    areDown = fingers.length > 0;
    const touchPoints = fingers.map((finger, id) => ({ ...finger, id }));
    await screen.send('Input.dispatchTouchEvent', {
      type: areDown ? type : 'touchEnd',
      touchPoints,
    });
  };
}

/**
 * Presses something in a page that the app shows in a frame, once the pointer reaches it. While anything
 * lies over the frame, or the browser has not drawn it yet, a press there is lost.
 */
export async function pressInFrame(what: Locator): Promise<void> {
  const isReached = async () => {
    await what.hover();
    return what.evaluate((element) => element.matches(':hover'));
  };
  await expect.poll(isReached).toBe(true);
  await what.click();
}

/** The red, green and blue that the user sees at a place. */
export async function colourAt(page: Page, x: number, y: number): Promise<number[]> {
  const picture = await page.screenshot({ clip: { x, y, width: 1, height: 1 }, scale: 'css' });
  return page.evaluate(async (data) => {
    const image = new Image();
    image.src = `data:image/png;base64,${data}`;
    await image.decode();
    const canvas = document.createElement('canvas').getContext('2d');
    canvas?.drawImage(image, 0, 0);
    return [...(canvas?.getImageData(0, 0, 1, 1).data ?? [])].slice(0, 3);
  }, picture.toString('base64'));
}
/** White under something that darkens it once. */
export const SHADED_WHITE = [153, 153, 153];

/** How often the app has sent this: "POST /auth/register". */
export const times = (server: LocalServer, request: string) =>
  server.log.filter((line) => line.startsWith(request)).length;

/** The app is put away and comes back at once. */
export const comeBack = (page: Page) =>
  page.evaluate(() => {
    window.phone.background();
    window.phone.foreground();
  });

/** At the same hour some days later: a day on which the clocks change is shorter or longer than others. */
export async function comeBackAfter(page: Page, days: number): Promise<void> {
  const then = (count: number) => {
    const date = new Date();
    return date.setDate(date.getDate() + count);
  };
  await page.clock.setSystemTime(await page.evaluate(then, days));
  await comeBack(page);
}

/** What the user answers when the app asks for the microphone or the camera. Nobody refuses by themselves. */
export const allowRecording = (page: Page, isAllowed: boolean) =>
  page.evaluate((allowed) => {
    const { mediaDevices } = navigator;
    const refuse = () => Promise.reject(new DOMException('Refused', 'NotAllowedError'));
    mediaDevices.getUserMedia = allowed ? MediaDevices.prototype.getUserMedia : refuse;
  }, isAllowed);

/** Another app, or a notification, leads here. */
export const openLink = (page: Page, url: string) =>
  page.evaluate((address) => window.phone.openLink(address), url);

/** Presses what asks for a file, and gives it one. */
export async function chooseFile(
  page: Page,
  press: Locator,
  file: Parameters<FileChooser['setFiles']>[0],
): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await press.click();
  await (await chooser).setFiles(file);
}

/** Opens a screen by its name, whichever way leads there in this edition, once it is there. */
export async function openScreen<Name extends RouteName>(
  page: Page,
  ...to: To<Name>
): Promise<void> {
  const open = (target: To<RouteName>) => window.openScreen?.(...target);
  await page.waitForFunction(open, to as To<RouteName>).catch((cause) => {
    throw new Error(`No screen on show is called "${to[0]}"`, { cause });
  });
}
