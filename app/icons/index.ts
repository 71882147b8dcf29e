// The whole collection under one name, for pages that choose icons by name:
//
//   import * as Icons from '../icons';
//
// It loads every drawing. A screen that shows a few icons imports them from their own file, for
// example `import { HomeIcon } from '../icons/navigation'`, and start-up code does so always.
// Some icons bear the names of screens (`SelfCare`, `Sessions`, `Journal`, `Community`, `Support`,
// `Yoga`); import these as `SelfCare as SelfCareIcon`.
export * from './cards';
export * from './conditions';
export * from './glyphs';
export * from './homeCards';
export * from './logos';
export * from './navigation';
export * from './selfCare';
export * from './services';
