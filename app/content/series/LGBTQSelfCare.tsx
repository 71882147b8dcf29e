/*
 * Supplies the data for the LGBTQ+ series and passes it to `GuidedSeries`. Beside articles and
 * stories it has a group of dates, which `Resources` draws as a table and not as a list of boxes.
 */
import { homeTabs } from '../../homes';
import { GuidedSeries } from './GuidedSeries';
import { article, type Series, storedPicture, TALL, therapyPage } from './table';
import { exercises, toDos } from './tiles';

/**
 * The affirmations tile keeps its label and picture but opens a page of its own: the later spread
 * overwrites `screen` and `params`, so swapping the two spreads would bring the common target
 * back. `exercises()` without arguments leaves the usual targets in place. Dates are plain text
 * and are not sorted anywhere, so a new one must be put in at its place in the year; names are the
 * row keys and must not repeat. `yearStart` is a number that is turned into text for the last
 * column.
 */
const lgbtq: Series = {
  banner: {
    title: 'LGBTQ+',
    size: 25,
    picture: storedPicture('rainbow'),
    page: therapyPage('lgbtq-guided-series/'),
  },
  tagLine: 'Emotional Care, guidance, Health Coaching',
  bottomTabs: homeTabs.therapist,
  exerciseTiles: exercises(),
  practiceTiles: [
    { ...toDos.affirmations, ...therapyPage('lgbtq/#link-lbgt') },
    toDos.quotes,
    toDos.awesome,
  ],
  picture: TALL,
  cardTag: 'LGBTQ+',
  resourceGroups: [
    {
      keyword: 'articles',
      word: 'Articles',
      data: [
        article('Coming out, in your own time', 15, 'open-house', 2304),
        article('A guide for parents', 90, 'parenting', 2308),
        article('Living with what others think', 78, 'acceptance', 2312),
        article('Your rights at work, and how to ask for them', 87, 'workplace', 2316),
      ],
    },
    {
      keyword: 'important-dates',
      word: 'Important Dates',
      data: [
        { name: 'Transgender Day of Visibility', date: '31 March', yearStart: 2009 },
        { name: 'Day of Silence', date: 'The second Friday in April', yearStart: 1996 },
        { name: 'Lesbian Visibility Day', date: '26 April', yearStart: 2008 },
        {
          name: 'Day against Homophobia, Biphobia and Transphobia',
          date: '17 May',
          yearStart: 2005,
        },
        { name: 'Pride Month', date: '1 to 30 June', yearStart: 1970 },
        { name: "Non-Binary People's Day", date: '14 July', yearStart: 2012 },
        { name: 'Bisexual Visibility Day', date: '23 September', yearStart: 1999 },
        { name: 'Coming Out Day', date: '11 October', yearStart: 1988 },
        { name: 'Spirit Day', date: 'The third Thursday in October', yearStart: 2010 },
        { name: 'Ace Week', date: 'The last full week of October', yearStart: 2010 },
        { name: 'Transgender Day of Remembrance', date: '20 November', yearStart: 1999 },
      ],
    },
    {
      keyword: 'stories',
      word: 'Stories',
      data: [
        article('The year in which I stopped practising my voice', 5, 'awesome', 2307),
        article('My grandmother asked first', 5, 'tea', 2311),
        article('Two fathers at the school gate', 5, 'relationship', 2315),
        article('The name on my letter box', 5, 'journal', 2319),
      ],
    },
  ],
};

/**
 * Adds nothing but the table; layout and behaviour are those of `GuidedSeries`, so a change there
 * reaches this screen too.
 */
export const LGBTQSelfCare = () => <GuidedSeries series={lgbtq} />;
