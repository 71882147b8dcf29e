// Health data belongs to the clients' editions: Apple refuses an app that links HealthKit and makes no use
// of it. The tools read this for whichever edition `EDITION` names.
const ofHealth = [
  '@kingstinct/react-native-healthkit',
  '@react-native-healthkit/core',
  'react-native-nitro-modules',
];
const isPartner = process.env.EDITION?.includes('partner') ?? false;

module.exports = {
  dependencies: Object.fromEntries(
    isPartner ? ofHealth.map((name) => [name, { platforms: { ios: null } }]) : [],
  ),
};
