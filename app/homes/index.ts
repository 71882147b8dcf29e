export { KeyServicesHomeCard } from './cards/KeyServicesHomeCard';
export { PlanCard } from './cards/PlanCard';
export { PlanOffer } from './cards/PlanOffer';
export { planPictures, sitePage } from './editions/homeTable';
export { isOrdered } from './editions/planCover';
export { GreetingMsg } from './frame/GreetingMsg';
export { WelcomeHeader } from './frame/WelcomeHeader';
export { useCorporateInfo } from './queries';
export { homeTabs } from './tabs';
