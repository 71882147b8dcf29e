export { FactorMethod } from './security/FactorMethod';
export { useSecondFactor } from './security/useSecondFactor';
export { closeAccount } from './signOut';
export { useSignOut } from './useSignOut';
