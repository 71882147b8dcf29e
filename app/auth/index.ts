export { closeAccount, signOut } from './signOut';
