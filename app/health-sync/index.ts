export { sendOAuthData } from './api';
