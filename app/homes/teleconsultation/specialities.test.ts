/*
 * Checks where a service tile leads and when the user counts as holding every service.
 */
import { teleconsultationService } from './api';
import { hasAllServices, specialityOf } from './specialities';

// No row gives a name or an image, so the title is the fallback "Service" and the image an empty
// text.
test.each([
  ['a specialist with a room', { provider_id: 12, room_id: 40 }, 'ChatBox', { room_id: 40 }],
  ['a specialist without a room', { provider_id: 12 }, 'PreferenceForm', { service_id: 7 }],
  ['none', { provider_id: 0, room_id: '' }, 'PreferenceForm', { service_id: 7 }],
])('a tile leads on: %s', (_, about, screen, params) => {
  expect(specialityOf(teleconsultationService({ id: 7, ...about }))).toEqual({
    title: 'Service',
    content: { image: '' },
    screen,
    params,
  });
});

// Only the lengths are compared: null against one service is 0 of 1, thus false.
test.each([
  [[1, 2, 3], [1, 2, 3], true],
  [[1, 2], [1, 2, 3], false],
  [[1, 2], [], false],
  [[1, 2], undefined, false],
  [null, [1], false],
])('who holds %j of %j has all: %s', (held, all, hasAll) => {
  expect(hasAllServices(held, all)).toBe(hasAll);
});
