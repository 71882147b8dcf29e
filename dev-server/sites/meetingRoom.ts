import type { Api } from '../api.ts';
import { begin, finish } from '../care/channels.ts';
import { part } from '../world.ts';
import { html } from './html.ts';
import { page } from './page.ts';

/** Who is in which web meeting, and whether there have been two. */
const rooms = part(() => new Map<string, { present: number; haveMet: boolean }>());

/** Where web meetings are held. As with the app's own calls, one ends when both have met and are gone. */
export function meetingRoom(api: Api): void {
  api.open('GET /sites/meet/:uuid', ({ world, params: { uuid } }) => {
    const { present, haveMet } = rooms(world).get(uuid) ?? { present: 0, haveMet: false };
    rooms(world).set(uuid, { present: present + 1, haveMet: haveMet || present > 0 });
    begin(world, uuid);
    return page(
      { name: 'Meeting room', accent: '#0f766e', title: 'Your meeting', picture: 'therapy' },
      html`<script>addEventListener('pagehide', () => navigator.sendBeacon(location.pathname + '/left'))</script>
<p>The two of you would see each other here. Close the page to leave.</p>`,
    );
  });

  api.open('POST /sites/meet/:uuid/left', ({ world, params: { uuid } }) => {
    const room = rooms(world).get(uuid);
    if (room) room.present -= 1;
    if (room?.present === 0 && room.haveMet) {
      rooms(world).delete(uuid);
      finish(world, uuid);
    }
    return {};
  });
}
