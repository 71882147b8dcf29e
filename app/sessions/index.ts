export { setupCallUI } from './callUi';
