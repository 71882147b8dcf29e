export { FactorMethod } from './security/FactorMethod';
export { useSecondFactor } from './security/useSecondFactor';
export { closeAccount, signOut } from './signOut';
