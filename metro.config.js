const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser build's SQL database is a WebAssembly file.
config.resolver.assetExts.push('wasm');

// Only the app is bundled; tests and the local server must not set off rebuilds.
const outside = ['build', 'dev-server', 'dist', 'e2e', 'playwright-report', 'test-results'];
config.resolver.blockList = [
  ...[config.resolver.blockList].flat(),
  /\.test\.tsx?$/,
  ...outside.map((folder) => {
    const start = path.join(__dirname, folder, path.sep).replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
    return new RegExp(`^${start}`);
  }),
];

// Another deployment brings settings of its own.
if (process.env.DEPLOYMENT) {
  const filePath = path.resolve(__dirname, process.env.DEPLOYMENT);
  config.watchFolders.push(path.dirname(filePath));
  config.resolver.resolveRequest = (context, name, platform) =>
    name.endsWith('/deployment.json')
      ? { type: 'sourceFile', filePath }
      : context.resolveRequest(context, name, platform);
}

module.exports = config;
