import deployment from '../../../deployment.json';
import { carouselFallbacks } from '../../auth/welcome/carouselPictures';
import { appIds } from '../config/editions';
import { homes, ownHomes } from './routes';

// One more edition has a place in several files. One that is left out on purpose is named here.
const places: [file: string, has: object, without: string[]][] = [
  ['core/config/editions.ts', appIds, ['org.zevanor.couple']],
  ['core/shell/routes.ts', { ...homes, ...ownHomes }, ['org.zevanor.quit', 'org.zevanor.eye']],
  [
    'auth/welcome/carouselPictures.ts',
    carouselFallbacks,
    [
      ...['org.zevanor.quelmo.app', 'org.zevanor.partner.app', 'org.zevanor.quit'],
      ...['org.zevanor.eye', 'org.zevanor.couple'],
    ],
  ],
];

test.each(places)('each edition stands in %s, or does without', (_, has, without) => {
  const forgotten = Object.keys(deployment.editions).filter(
    (id) => !(id in has) && !without.includes(id),
  );
  expect(forgotten).toEqual([]);
});
