/*
 * Describes the anger series as plain data and hands it to `GuidedSeries`, which does the drawing.
 * The table is built once, when the module loads, from helpers that turn short names and numbers
 * into pictures and targets. Nothing here changes while the app runs; another text, tile or
 * article is a matter of editing the table.
 */
import { homeTabs } from '../../homes';
import { GuidedSeries } from './GuidedSeries';
import { article, type Series, seriesPage, storedPicture, TALL } from './table';
import { exercises, imageryToHear, toDos } from './tiles';

/**
 * Guided imagery opens the player with medium 203 here instead of the usual web page, while the
 * sleep exercise keeps its default. No `tagLine` is given, so the translated fitness line stands
 * in the header. The group `articles` has to stay, since it is the one selected at the start. In
 * `article('What anger wants to tell you', 7, 'anger', 2104)` the 7 is minutes, `anger` names the
 * stored picture and 2104 is the post to open. Post numbers, and titles among the tips, serve as
 * React keys, so they must not repeat within a group.
 */
const anger: Series = {
  banner: {
    title: 'Managing Anger',
    size: 18,
    picture: storedPicture('anger'),
    page: seriesPage('/therapy/anger/angr-guided-series/'),
  },
  bottomTabs: homeTabs.experts,
  exerciseTiles: exercises({ imagery: imageryToHear }),
  practiceTiles: [toDos.affirmations, toDos.selfCare, toDos.quotes, toDos.awesome],
  picture: TALL,
  cardTag: 'Anger',
  resourceGroups: [
    {
      keyword: 'articles',
      word: 'Articles',
      data: [
        article('What anger wants to tell you', 7, 'anger', 2104),
        article('The first ninety seconds', 4, 'breath', 2108),
        article('Saying no without a fight', 4, 'talk', 2112),
        article('When anger is a hurt that found no words', 4, 'grief', 2116),
      ],
    },
    {
      keyword: 'videos',
      word: 'Videos',
      data: [
        article('Breathe out for longer than you breathe in', 7, 'boxBreathing', 2120),
        article('Shoulders down: three minutes at your desk', 4, 'workplace', 2124),
        article('A walk to cool off', 4, 'evening-walk', 2128),
        article('How to talk after a quarrel', 4, 'relationship', 2132),
      ],
    },
    {
      keyword: 'stories',
      word: 'Stories',
      data: [
        article('The door that I no longer slam', 7, 'open-house', 2107),
        article('My father shouted. I do not have to.', 4, 'parenting', 2111),
        article('Three breaths in a traffic jam', 4, 'stress', 2115),
        article('What my team did not dare to tell me', 4, 'talk', 2119),
        article('Sorry is a whole sentence', 4, 'acceptance', 2123),
      ],
    },
    {
      keyword: 'tips',
      word: 'Tips',
      data: [
        {
          title: 'Win a minute',
          para: 'Anger rises fast and falls slowly. You need not solve anything while it is high.\n\n* Say: "I need a moment."\n* Leave the room, if you can.\n* Come back when your voice is your own again.',
        },
        {
          title: 'Breathe out slowly',
          para: 'Breathe in while you count to four, and out while you count to six. Ten times are enough for your heart to follow.',
        },
        {
          title: 'Say "I", not "you"',
          para: '"You never listen" starts the next round. "I would like to finish my sentence" says what you need.',
        },
        {
          title: 'Look for what lies beneath',
          para: 'Anger often stands guard before something softer: fear, shame, being tired, being hungry.\n\nAsk yourself what you would feel if you were not angry.',
        },
        {
          title: 'Let it out through the body',
          para: 'Climb the stairs, shake out your hands, press your palms against a wall. What was made for moving gets quieter when you move.',
        },
      ],
    },
  ],
};

/**
 * The screen takes no props; the table reaches `GuidedSeries` as the same object at each render.
 */
export const Anger = () => <GuidedSeries series={anger} />;
