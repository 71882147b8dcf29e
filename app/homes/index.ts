export { KeyServicesHomeCard } from './cards/KeyServicesHomeCard';
export { PlanCard } from './cards/PlanCard';
export { isOrdered } from './editions/planCover';
export { GreetingMsg } from './frame/GreetingMsg';
export { WelcomeHeader } from './frame/WelcomeHeader';
export { useCorporateInfo } from './queries';
export { homeTabs } from './tabs';
