export { ACTIONS } from './actions';
export { COLORS } from './colors';
export { STORAGE } from './storage';
export { TOKEN } from './token';
