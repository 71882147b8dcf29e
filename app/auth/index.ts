export { FactorMethod } from './security/FactorMethod';
export { useSecondFactor } from './security/useSecondFactor';
export { closeAccount } from './signOut';
export { confirmLogoutTexts } from './texts';
export { useSignOut } from './useSignOut';
