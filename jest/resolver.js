const { existsSync } = require('node:fs');
const path = require('node:path');
const reanimated = require('react-native-reanimated/jest/resolver');

const app = path.join(__dirname, '../app/');

/**
 * Tests run on the browser halves of the app's own modules (`x.web.ts` for `x.ts`), so that they
 * share their stand-ins with the browser build. An import with an ending means that very file.
 */
module.exports = (request, options) => {
  const file = reanimated(request, options);
  if (!file.startsWith(app) || /\.tsx?$/.test(request)) return file;
  const stem = file.replace(/\.tsx?$/, '');
  return [`${stem}.web.ts`, `${stem}.web.tsx`].find((half) => existsSync(half)) ?? file;
};
