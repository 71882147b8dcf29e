// The pathways of the editions that care for one thing.

import type { Names, PathwaySeed, Step } from './pathwayCatalogue.ts';
import {
  COUPLES,
  DIABETES,
  FINANCE,
  HYPERTENSION,
  OCD,
  PHYSIO,
  PRIDE,
  SUBSTANCES,
  WOMEN,
  YOGA,
} from './services.ts';

/**
 * Builds one short pathway for each of ten specialised services, with its texts in English and
 * German. The entries are written as compact tuples, and a helper turns each into a full pathway
 * seed, filling in ids, picture addresses and the settings that all steps share. A tuple holds the
 * task's name, its category, the bare name of its picture and the app screen it leads to. Picture
 * and screen are both plain strings, so swapping them would still compile.
 */
type Task = [name: Names, category: Step['category'], picture: string, screen: string];

/**
 * Ids are worked out from the service: for a service numbered 20 the pathway is 220 and its steps
 * are 2200, 2201 and so on. This allows one pathway per service, since a second would get the same
 * ids, and at most ten tasks, since an eleventh would take the first id of the service numbered
 * one higher. The first task also lends its picture to the whole pathway; without any task the
 * address would end in "step-undefined.png", which the types do not prevent.
 */
const pathway = (service_id: number, name: Names, about: Names, ...tasks: Task[]): PathwaySeed => ({
  id: 200 + service_id,
  service_id,
  name,
  about,
  img_url: `/static/images/step-${tasks[0]?.[2]}.png`,
  for: 'everybody',
  steps: tasks.map(([task, category, picture, screen], i) => ({
    id: 2000 + 10 * service_id + i,
    name: task,
    category,
    img_url: `/static/images/step-${picture}.png`,
    engagement_point: 10,
    skippable: true,
    screen,
  })),
});

/**
 * Each service appears once, as the ids require. The order of tasks matters twice: the first gives
 * the pathway its picture, and the position is part of the step's id. Putting a task in front of
 * "Drink a glass of water" would move that step's id up by one, so anything stored under the old
 * id would then point to another task. New tasks are best added at the end.
 */
export const editionPathways = [
  pathway(
    DIABETES,
    ['Steady days', 'Ruhige Tage'],
    ['Small habits that keep your glucose even.', 'Kleine Gewohnheiten für ruhige Werte.'],
    [['Measure your glucose', 'Miss deinen Blutzucker'], 'food', 'plate', 'DiabetesTracker'],
    [['Drink a glass of water', 'Trink ein Glas Wasser'], 'food', 'water', 'WaterTracker'],
  ),
  pathway(
    YOGA,
    ['Ten minutes on the mat', 'Zehn Minuten auf der Matte'],
    ['A short practice for every morning.', 'Eine kurze Übung für jeden Morgen.'],
    [
      ['Stretch like a cat, five times', 'Fünfmal der Katzenbuckel'],
      'move',
      'stretch',
      'Meditation',
    ],
    [['Breathe out slowly', 'Atme langsam aus'], 'mind', 'breath', 'Meditation'],
  ),
  pathway(
    PHYSIO,
    ['A back that carries you', 'Ein Rücken, der dich trägt'],
    ['Movements for the breaks of your day.', 'Bewegungen für die Pausen deines Tages.'],
    [
      ['Roll your shoulders ten times', 'Lass zehnmal die Schultern kreisen'],
      'move',
      'stretch',
      'Meditation',
    ],
    [
      ['Note where it hurts, and when', 'Notiere, wo und wann es weh tut'],
      'write',
      'journal',
      'Journal',
    ],
  ),
  pathway(
    WOMEN,
    ['Know your rhythm', 'Kenne deinen Rhythmus'],
    ['A minute a day shows what repeats.', 'Eine Minute am Tag zeigt, was wiederkehrt.'],
    [
      ['Note how you feel today', 'Notiere, wie du dich fühlst'],
      'write',
      'journal',
      'PeriodsTracker',
    ],
    [['Rest with a warm tea', 'Ruh dich mit einem warmen Tee aus'], 'mind', 'tea', 'Meditation'],
  ),
  pathway(
    HYPERTENSION,
    ['Calm numbers', 'Ruhige Werte'],
    ['Less pressure, day by day.', 'Tag für Tag weniger Druck.'],
    [
      ['Measure your blood pressure', 'Miss deinen Blutdruck'],
      'practice',
      'profile',
      'BloodPressure',
    ],
    [['Take ten slow breaths', 'Atme zehnmal langsam'], 'mind', 'breath', 'Meditation'],
  ),
  pathway(
    SUBSTANCES,
    ['One day at a time', 'Ein Tag nach dem anderen'],
    ['What helps in the next hour.', 'Was in der nächsten Stunde hilft.'],
    [
      ['Write down why you began', 'Schreibe auf, warum du begonnen hast'],
      'write',
      'journal',
      'Journal',
    ],
    [
      ['Drink water when it gets hard', 'Trink Wasser, wenn es schwer wird'],
      'food',
      'water',
      'WaterTracker',
    ],
  ),
  pathway(
    COUPLES,
    ['Ten minutes for two', 'Zehn Minuten zu zweit'],
    ['Every evening, without phones.', 'Jeden Abend, ohne Telefon.'],
    [['Ask each other one question', 'Stellt euch eine Frage'], 'mind', 'talk', 'Journal'],
    [
      ['Say thank you for something small', 'Bedanke dich für etwas Kleines'],
      'mind',
      'thanks',
      'Journal',
    ],
  ),
  pathway(
    PRIDE,
    ['As you are', 'So wie du bist'],
    ['Words and people that do you good.', 'Worte und Menschen, die dir guttun.'],
    [
      ['Write a kind line to yourself', 'Schreibe dir eine freundliche Zeile'],
      'write',
      'journal',
      'Journal',
    ],
    [['Call somebody who knows you', 'Ruf jemanden an, der dich kennt'], 'mind', 'talk', 'Journal'],
  ),
  pathway(
    OCD,
    ['A little more room', 'Ein wenig mehr Raum'],
    ['Between a thought and what it asks for.', 'Zwischen dem Gedanken und dem, was er will.'],
    [['Let one thought pass', 'Lass einen Gedanken vorbeiziehen'], 'mind', 'breath', 'Meditation'],
    [
      ['Note when you did not check', 'Notiere, wann du nicht kontrolliert hast'],
      'write',
      'journal',
      'Journal',
    ],
  ),
  pathway(
    FINANCE,
    ['Money without worry', 'Geld ohne Sorgen'],
    ['Five minutes for a clear view.', 'Fünf Minuten für den Überblick.'],
    [
      ['Note what you spent today', 'Notiere, was du heute ausgegeben hast'],
      'write',
      'journal',
      'Journal',
    ],
  ),
];
