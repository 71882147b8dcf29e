/** Millilitres in a glass of the water tracker. */
export const GLASS_SIZE_ML = 250;
/** How high the glass is drawn. */
export const GLASS_HEIGHT = 160;

/** For a list that has no tip. */
export const defaultTip =
  'Small steps each day keep you well: eat nourishing food, move in a way that you enjoy, give stress a way out, sleep at regular hours and drink enough water, and your body and mind will thank you.';

/**
 * Each tip has to make sense alone: `getRandomTip` draws one from the list it is given and does
 * not remember the last, so no tip may refer to another or rely on the order. The length is read
 * at each draw, so tips can be added or removed without a change elsewhere.
 */
export const waterTips = [
  'Start the day with a glass of water before breakfast, so that your body makes up for the hours of sleep without any.',
  'Keep a filled bottle within reach while you work; we drink far more often when the water is already in sight.',
  'Drink a glass of water with every meal and one between meals, and most of your daily goal takes care of itself.',
  'If plain water bores you, add slices of lemon, cucumber or a few leaves of mint for taste without any added sugar.',
  'Sip slowly through the whole day rather than drinking a lot at once; your body can then make better use of it.',
  'Have a glass of water half an hour before you exercise, and take small sips whenever you pause for breath.',
  'Tie water to a habit that you have anyway, such as brushing your teeth or coming home, and it soon needs no thought.',
  'On hot days, or when you have a fever, drink a glass or two more than usual, even before you begin to feel thirsty.',
  'Eat fruit and vegetables that are full of water, such as melon, oranges, tomatoes and cucumber, along with your glasses.',
  'Look at the colour of your urine now and then: pale yellow is a good sign, dark yellow asks for another glass.',
];

/**
 * No glucose value is named in these texts, so they hold whether readings are shown in mmol/L or
 * in mg/dL.
 */
export const diabetesTips = [
  'Choose water over juice and soft drinks: it quenches your thirst and leaves your blood sugar as it is.',
  'Drink regularly through the day; when your body lacks water, the sugar in your blood becomes more concentrated.',
  'Have a glass of water before each meal; it helps you to eat slowly and to notice in time that you are full.',
  'Keep water at hand when your blood sugar is high, since your body uses it to carry the extra sugar away.',
  'Take a bottle of water along on walks and to sports, as moving makes you lose water and changes your blood sugar.',
  'Read the labels of flavoured waters and iced teas: many of them hold as much sugar as an ordinary soft drink.',
  'Drink unsweetened tea or water with a slice of lemon when you would like some taste without any added sugar.',
  'Set fixed times for a glass of water, for example with each reading, so that you drink enough on busy days, too.',
  'Have a glass of water for every cup of coffee, and go easy on the sugar and the syrup that you put into it.',
  'If you are often very thirsty although you drink enough, measure your blood sugar and tell your doctor about it.',
];

/**
 * Numbers and units are part of the sentences and are not converted. The seven to nine hours of
 * sleep agree with `isRecommended`, which accepts 7h 0m up to 9h 59m; if one changes, look at the
 * other.
 */
export const weightTips = [
  'Fill half of your plate with vegetables, a quarter with protein and a quarter with whole grains at your main meals.',
  'Weigh yourself at the same time of day, best in the morning, and look at the trend of weeks rather than at one day.',
  'Walk for half an hour on most days; it is easier to keep up than hard training, and it counts just as much over time.',
  'Eat slowly and without a screen in front of you: your body needs about twenty minutes to tell you that it is full.',
  'Sleep seven to nine hours a night; people who are short of sleep feel hungrier and reach for sweet food more often.',
  'Do not skip breakfast or lunch only to save calories, as strong hunger makes the evening meal larger than planned.',
  'Drink water in place of sweet drinks; a single large soft drink can hold as many calories as a small meal.',
  'Plan your snacks: a piece of fruit, some nuts or plain yoghurt at hand keeps you away from what is merely close by.',
  'Train your muscles twice a week, for example with squats and push-ups, since muscles use energy even while you rest.',
  'Set goals that you can reach, such as half a kilogram a week, and be kind to yourself when a week does not go well.',
];

/**
 * The curly apostrophe in the last tip can stand inside single quotes; a straight one would end
 * the string unless it were escaped.
 */
export const sleepTips = [
  'Go to bed and get up at the same time every day, also at weekends, so that your body learns when it is time to sleep.',
  'Put your phone and laptop away an hour before bedtime; their light and their news both keep your mind awake.',
  'Have your last coffee, cola or strong tea in the early afternoon, because caffeine stays in your body for many hours.',
  'Keep your bedroom dark, quiet and rather cool; most people sleep best at a temperature of about eighteen degrees.',
  'Find a small routine for the evening, such as a warm shower, some reading or calm music, and repeat it every night.',
  'Get daylight soon after you wake up, if only for ten minutes; it sets your inner clock for the following night.',
  'Keep naps short, at most half an hour, and take them before three in the afternoon, so that the night stays restful.',
  'If you cannot fall asleep for a while, get up, do something calm in dim light, and go back to bed when you feel tired.',
  'Eat your last large meal two to three hours before bedtime, and go easy on alcohol, which makes your sleep lighter.',
  'Write down what is on your mind before you go to bed, so that tomorrow’s tasks do not have to keep you awake.',
];

/**
 * The draw knows nothing of the user's readings, so no tip here may assume that the last one was
 * high or low.
 */
export const bloodPressureTips = [
  'Measure your blood pressure at the same times each day, sitting, after five quiet minutes and with your arm at rest.',
  'Cook with herbs, garlic and lemon in place of salt; less than a teaspoon of salt a day helps to lower your pressure.',
  'Move for at least half an hour on most days: brisk walking, cycling and swimming all strengthen your heart.',
  'Take your medication every day as it was prescribed, also when you feel well, and never stop it without your doctor.',
  'Eat plenty of vegetables, fruit, beans and nuts; their potassium helps your body to balance the salt that you eat.',
  'Breathe slowly for a few minutes when you feel tense: in for four seconds, out for six, until your shoulders drop.',
  'Read the labels of bread, sauces and ready meals, since most of the salt that we eat is already in what we buy.',
  'Do not smoke, and drink little alcohol or none; both raise your blood pressure and strain your heart and vessels.',
  'Show your readings to your doctor at each visit: a series taken at home tells more than one value at the practice.',
  'Avoid coffee, smoking and exercise in the half hour before a reading, as they can make the value higher than it is.',
];

/**
 * What the water tracker says under the glass. The last three are for half the goal, one glass before
 * it, and the goal itself.
 */
export const waterFooterText = [
  { title: 'Well done!', para: 'That glass does you good. Have the next one in 60 minutes.' },
  { title: 'Great!', para: 'Your body thanks you. Another glass in an hour keeps you going.' },
  { title: 'Nice work!', para: 'Glass by glass you get there. Refill yours in 60 minutes.' },
  { title: 'Cheers!', para: 'You are looking after yourself. See you again in an hour.' },
  { title: 'Keep it up!', para: 'A steady sip is the best one. The next glass is due in an hour.' },
  { title: 'Refreshing!', para: 'Water keeps your mind clear and your body awake.' },
  { title: 'Lovely!', para: 'One more for today. Take the next glass in 60 minutes.' },
  { title: 'Half-way there!', para: 'You are one step closer to your goal. Refill in 60 minutes.' },
  { title: 'Almost there!', para: 'Only one more glass and you have reached your goal for today.' },
  { title: 'You did it!', para: 'You have reached your hydration goal for today. Wonderful!' },
];

/**
 * `Math.random` stays below 1, so the result runs from 0 to `length - 1`: for a length of 10, a
 * draw of 0.99 gives 9. A length of 0 gives 0, which is no entry of an empty list, so a caller has
 * to allow for that.
 */
const randomIndex = (length: number) => Math.floor(Math.random() * length);

/**
 * An empty list yields `undefined` at index 0, and that, like an empty text, falls back to
 * `defaultTip`. Every call draws anew, so a screen that wants the same tip across renders has to
 * keep the result.
 */
export const getRandomTip = (tips: readonly string[]) =>
  tips[randomIndex(tips.length)] || defaultTip;

/** Which message of `waterFooterText` suits a day's glasses. */
export function getFooterTextIndex(count: number, target: number): number {
  // The three special messages are found by counting back from the end: with ten messages they are
  // at 7, 8 and 9. General ones can be added or removed before them, but these three must stay
  // last and in this order.
  const goalReached = waterFooterText.length - 1;
  // Has to come before the comparisons with the target. Otherwise 0 glasses would count as half of
  // a target of 0, or as one glass before a target of 1.
  if (count === 0) return 0;
  // An odd target has no half-way message, as 5 / 2 is 2.5 and no whole count equals it. For a
  // target of 2, one glass is both half the goal and one before it; this check comes first, so
  // half-way wins.
  if (count === target / 2) return goalReached - 2;
  if (count === target - 1) return goalReached - 1;
  // Only the exact goal matches. The eleventh glass of ten goes on to the draw below.
  if (count === target) return goalReached;
  // With ten messages this draws from 0 to 6, which leaves out the three special ones. The same
  // count can get another message at the next call.
  return randomIndex(goalReached - 2);
}
