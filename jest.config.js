const { transform } = require('jest-expo/jest-preset');

// These packages ship ES modules only; Babel turns them into what jest can load.
const modern = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  '@preeternal',
  '@react-navigation',
  'react-navigation',
  'react-redux',
  'temporal-',
  '@noble/hashes',
  'eventsource-parser',
  'marked',
  'github-slugger',
  'd3-',
  'internmap',
];

module.exports = {
  preset: 'jest-expo',
  resolver: '<rootDir>/jest/resolver.js',
  setupFiles: ['<rootDir>/jest/setup.js'],
  // Patience for a busy machine: what never comes fails all the same.
  testTimeout: 60_000,
  testMatch: ['<rootDir>/{app,dev-server,plugins,scripts}/**/*.test.{ts,tsx}'],
  modulePathIgnorePatterns: ['<rootDir>/(build|dist|android|ios)/'],
  moduleNameMapper: { '^expo-sqlite$': '<rootDir>/jest/sqlite.ts' },
  transform: { '\\.mjs$': transform['\\.[jt]sx?$'] },
  transformIgnorePatterns: [
    `/node_modules/(?!(${modern.join('|')}))`,
    // Both are part of Babel's own set-up and must not run through it.
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
};
