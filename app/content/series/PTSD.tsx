/*
 * Supplies the data for the PTSD series, with a banner and two groups of resources, and passes it
 * to `GuidedSeries`.
 */
import { homeTabs } from '../../homes';
import { GuidedSeries } from './GuidedSeries';
import { article, type Series, seriesPage, storedPicture, TALL } from './table';
import { exercises, sleepToHear, toDos } from './tiles';

/**
 * The sleep exercise opens media category 10, the same that the Sleep tile among the mindfulness
 * tiles leads to, instead of the default web page; guided imagery keeps its page. Articles appear
 * in the order written and not by post number: 2205 stands after 2208. The line breaks inside a
 * tip are part of its `para`, which reaches `FoldingText` as it is, so they have to be kept when a
 * text is edited.
 */
const ptsd: Series = {
  banner: {
    title: 'Handling PTSD',
    size: 20,
    picture: storedPicture('ptsd'),
    page: seriesPage('/therapy/ptsd/ptsd-guided-series/'),
  },
  bottomTabs: homeTabs.therapist,
  exerciseTiles: exercises({ sleep: sleepToHear }),
  practiceTiles: [toDos.affirmations, toDos.grounding, toDos.quotes, toDos.boxBreathing],
  picture: TALL,
  cardTag: 'PTSD',
  resourceGroups: [
    {
      keyword: 'articles',
      word: 'Articles',
      data: [
        article('When the past feels like now', 7, 'ptsd', 2204),
        article('Why the body keeps watch', 4, 'stress', 2208),
        article('Nights that frighten you', 4, 'sleep', 2205),
        article('How to tell somebody, and how much', 4, 'talk', 2212),
        article('For those who live with you', 4, 'relationship', 2216),
      ],
    },
    {
      keyword: 'tips',
      word: 'Tips',
      data: [
        {
          title: 'Come back to this room',
          para: 'Name five things that you see, four that you can touch, three that you hear, two that you smell and one that you taste.\n\nThen say aloud what day it is, and where you are.',
        },
        {
          title: 'Have an anchor with you',
          para: 'A smooth stone, a scent, a photograph of this year. Hold it while you are calm, so that it helps when you are not.',
        },
        {
          title: 'Tell flashbacks from memories',
          para: 'A flashback says: it happens again. You can answer: it happened, and it is over. I am remembering.',
        },
        {
          title: 'Make the evening gentle',
          para: '* Dim the lights an hour before you go to bed.\n* Leave a small lamp on, if the dark wakes you.\n* After a bad dream get up, drink some water, and look at the room.',
        },
        {
          title: 'You need not do this alone',
          para: 'Trauma can be treated, also after many years. If you think of hurting yourself, call your emergency number at once.',
        },
      ],
    },
  ],
};

/**
 * Which chip is chosen is kept in `GuidedSeries` and not in the table, so a visit to this screen
 * leaves the data as it was.
 */
export const PTSD = () => <GuidedSeries series={ptsd} />;
