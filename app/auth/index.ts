export { deleteAccount, logout } from './api';
