import { api } from '../../core/config/servers';
import { readJson, refusal } from '../../core/http/call';
import { requestOpenly } from '../../core/http/client';
import { path } from '../../core/http/path';

export interface ScreenInfo {
  screen?: string;
  params?: object;
}

/** The screen that the server knows by this name: its route, or why it cannot be told. */
export async function get_screen_info(
  app_screen: string,
): Promise<[info: ScreenInfo | null, failure: unknown]> {
  try {
    const response = await requestOpenly(api + path`/app-screens/${app_screen}`);
    const body = await readJson(response);
    if (!response.ok) throw refusal(response, body, 'Request Failed');
    return [body as ScreenInfo | null, null];
  } catch (error) {
    return [null, error];
  }
}
