/*
 * Builds the two groups of tiles, quick tools and trackers, from the texts that it is given. A
 * tile joins a label, an icon and a colour to a target, which is either a screen of the app or a
 * page of the web app. The result depends on the texts alone, which is why `Home` can keep it
 * until they change.
 */
import type { Target } from '../../core/navigation/route';
import { LuGlassWater } from '../../icons/glyphs';
import { Lucide } from '../../icons/lucide';
import { type HomeSection, tool, webAppPage } from '../editions/homeTable';
import type { TeleconsultationTexts } from './texts';

/**
 * The category enters the query string without encoding, so it must hold only characters that need
 * none. For example, `lab_report` gives the path `/documents?category=lab_report`.
 */
const documents = (category: string): Target => ({
  screen: 'WebApp',
  params: { path: `/documents?category=${category}` },
});

/** What both homes offer to everybody. */
export const toolsOf = (t: TeleconsultationTexts): HomeSection[] => [
  {
    kind: 'tools',
    title: t['quick-tools'],
    content: [
      tool(t.heartbeat, [Lucide, 'heart-pulse'], 'blue', webAppPage('/heartbeat')),
      tool(t['medical-records'], [Lucide, 'file-text'], 'green', documents('medical_record')),
      tool(t['prescription-refill'], [Lucide, 'briefcase'], 'orange', documents('prescription')),
      tool(t['health-reports'], [Lucide, 'chart-column'], 'purple', documents('lab_report')),
      tool(t['body-assessment'], [Lucide, 'activity'], 'red', webAppPage('/body-assessment')),
      tool(t['emergency-help'], [Lucide, 'phone'], 'red', { screen: 'Chat' }),
    ],
  },
  {
    kind: 'tools',
    title: t.trackers,
    content: [
      tool(t.water, [LuGlassWater], 'blue', { screen: 'WaterTracker' }),
      tool(t.spo2, [Lucide, 'wind'], 'blue', webAppPage('/health_trackers/trackers/spo2')),
      tool(t['blood-pressure'], [Lucide, 'gauge'], 'purple', { screen: 'BloodPressure' }),
      tool(
        t['body-temperature'],
        [Lucide, 'thermometer'],
        'orange',
        webAppPage('/health_trackers/trackers/temperature'),
      ),
      tool(t.glucose, [Lucide, 'box'], 'green', { screen: 'DiabetesTracker' }),
      tool(t.weight, [Lucide, 'box'], 'orange', { screen: 'WeightTracker' }),
    ],
  },
];
