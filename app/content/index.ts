export { useIsDiaryUnsaved } from './journal/drafts';
