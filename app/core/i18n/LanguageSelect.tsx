export { Placeholder as LanguageSelect } from '../shell/Placeholder';
