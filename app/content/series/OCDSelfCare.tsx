/*
 * Supplies the data for the OCD series and passes it to `GuidedSeries`. It has no banner, so the
 * page starts with the exercises, and it adds an exercise of its own to the common ones.
 */
import { homeTabs } from '../../homes';
import { GuidedSeries } from './GuidedSeries';
import { article, type Series } from './table';
import { exercises, relaxMuscles, toDos } from './tiles';

/**
 * `more` puts muscle relaxation after the music, so it is the fifth of eight exercises, before the
 * walking. The six practice tiles have their own measure, 100 wide with a gap of 10, where `TALL`
 * has 110 and 20. The chips follow the order of the groups: articles, tips, stories. Tips carry no
 * number, so their titles tell them apart in the list; two with the same title would clash.
 */
const ocd: Series = {
  tagLine: 'Emotional Care, guidance, Health Coaching',
  bottomTabs: homeTabs.therapist,
  exerciseTiles: exercises({ more: [relaxMuscles] }),
  practiceTiles: [
    toDos.fearLadder,
    toDos.urges,
    toDos.stressedAtWork,
    toDos.grounding,
    toDos.affirmations,
    toDos.moodScale,
  ],
  picture: { width: 100, height: 130, gap: 10 },
  cardTag: 'OCD',
  resourceGroups: [
    {
      keyword: 'articles',
      word: 'Articles',
      data: [
        article('A thought is not a deed', 7, 'anxiety', 2404),
        article('How the circle of checking closes, and where it opens', 4, 'ocd', 2408),
        article('Facing fear, one rung at a time', 4, 'lader', 2412),
        article('What helps, and what only soothes', 4, 'therapy', 2416),
      ],
    },
    {
      keyword: 'tips',
      word: 'Tips',
      data: [
        {
          title: 'Give it its name',
          para: 'Say: "This is OCD, not me." What has a name can be looked at.',
        },
        {
          title: 'Wait a little longer',
          para: 'Let five minutes pass before you follow an urge; tomorrow six. Anxiety falls by itself when you give it time.',
        },
        {
          title: 'Leave one thing unfinished',
          para: 'Choose something small each day that you do not check, wash or put straight. Notice that the day goes on.',
        },
        {
          title: 'Do not ask for certainty',
          para: '"Are you sure that it is locked?" soothes for a minute and feeds the doubt for a day.\n\nAsk those who love you to answer kindly: "I think you can stand not knowing."',
        },
        {
          title: 'Mark what you have managed',
          para: 'Write down each time you did not give in. On bad days the list speaks for you.',
        },
      ],
    },
    {
      keyword: 'stories',
      word: 'Stories',
      data: [
        article('The stove was off', 4, 'plate', 2407),
        article('Clean enough', 5, 'handwsh', 2411),
        article('I told my sister what I count', 5, 'talk', 2415),
        article('A year of small steps', 5, 'evening-walk', 2419),
      ],
    },
  ],
};

/**
 * The table stands outside the component, so drawing the screen again does not build it anew.
 */
export const OCDSelfCare = () => <GuidedSeries series={ocd} />;
