/** An element of a page, what the page tells the app when it is clicked, and whether the click does nothing else. */
type Row = [selector: string, message: object, cancels?: true];

const open = (navigateTo: string, more?: object) => ({ name: 'navigate', navigateTo, ...more });

/** The support lines that the sites offer, each by the chat widget of an edition. */
export type SupportLine = 'diabetes' | 'yoga' | 'physio' | 'fit' | 'quelmo' | 'her' | 'quit';

const siteRows = (isProvider: boolean, codes: Partial<Record<SupportLine, string>>): Row[] => {
  const support = (line: SupportLine): Row => [
    `#support-${line}`,
    open('Chat', { code: codes[line] }),
  ];
  const forClients = (...row: Row): Row[] => (isProvider ? [] : [row]);
  return [
    ['#chat-btn', open('Chat')],
    ['#connect-acc', open('FitnessData')],
    ['#my_session_client', open('Sessions')],
    ['#providerSessions', open('Sessions')],
    ['#set_pin', open('PinScreen')],
    support('diabetes'),
    support('yoga'),
    support('physio'),
    support('fit'),
    support('quelmo'),
    support('her'),
    support('quit'),
    ['#chat-partner', open('Chat')],
    ['#billing', open('Billing')],
    ['#language_button', { name: 'lang' }],
    ['#app_notification', open('Notification')],
    ['#calorietracker', open('MealTracker', { params: { screenName: 'MealTracker' } })],
    ['#dietPlanner', open('MealTracker', { params: { screenName: 'DietPlan' } })],
    ['#logout', { name: 'logout' }],
    ['#water-tracker', open('WaterTracker')],
    ['#sleep-tracker', open('SleepTracker')],
    ['#weight-tracker', open('WeightTracker')],
    ['#diabetes-tracker', open('DiabetesTracker')],
    ['#home-btn', open('Home'), true],
    ...forClients('.MuiBottomNavigationAction-root', open('Home'), true),
    ['[id="butt about-me"]', open('AboutMe')],
    ['#back_button', { name: 'back' }],
    ['#close-btn', { name: 'close' }],
    ['#appointment', open('UpcomingAppointments'), true],
    ...forClients('#more-btn', open('Profile'), true),
    ...(isProvider ? [['#about-me-pa', open('ProviderProfile')] satisfies Row] : []),
  ];
};

/** Names of route params that stay text, though they may begin with a digit. */
const TEXTS = ['uuid', 'token', 'inviteId', 'slugPath', 'assessment_name'];

/** For elements of the class "navigate", which say themselves where they lead. */
const openNamed = `
const link = [...document.querySelectorAll('.navigate')].find((one) => one.contains(target));
if (link) {
  const { screen, app_screen, ...data } = link.dataset;
  const params = {};
  for (const name in data) {
    const param = name.replace('param_', '');
    const number = ${JSON.stringify(TEXTS)}.includes(param) ? NaN : parseInt(data[name]);
    params[param] = isNaN(number) ? data[name] : number;
  }
  event.preventDefault();
  post(app_screen ? { name: 'app_navigate', app_screen, params } : { name: 'navigate', navigateTo: screen, params });
}`;

/** Tells the app of clicks on these elements. They are looked up at each click, since pages change. */
const clickScript = (rows: Row[], otherwise = '') => `
const post = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
try {
addEventListener('click', (event) => {
  const { target } = event;
  const find = ([selector, message]) => {
    const element = document.querySelector(selector);
    if (element && element.contains(target)) return element;
    return message.name === 'logout' && /logout/i.test(target.text) && target;
  };
  const row = ${JSON.stringify(rows)}.find(find);
  if (row) {
    const [, message, cancels] = row;
    if (cancels) event.preventDefault();
    const more = message.name === 'close' ? { event: find(row).dataset.event } : {};
    return post({ ...message, ...more });
  }${otherwise}
});
} catch ({ message }) {
  post({ name: 'message', d: message });
}`;

/** For the pages of the content sites. */
export const siteClicks = (...edition: Parameters<typeof siteRows>): string =>
  `${clickScript(siteRows(...edition), openNamed)}post({ name: 'docload' });`;

/** For the pages of the web app. */
export const webAppClicks: string = clickScript([
  ['#close-btn', { name: 'close' }],
  ['#home-btn', open('Home'), true],
]);
