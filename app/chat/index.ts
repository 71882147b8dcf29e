export { setAIServices, setChats } from './bootstrap';
export { WSConnectStatus } from './WSConnectStatus';
