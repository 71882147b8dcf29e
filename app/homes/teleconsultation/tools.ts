import type { Hue } from '../../core/config/constants/colors';
import type { Target } from '../../core/navigation/route';
import { LuGlassWater } from '../../icons/glyphs';
import { Lucide, type LucideName } from '../../icons/lucide';
import type { QuickToolItem } from '../cards/quickTools';
import { type HomeSection, webAppPage } from '../editions/homeTable';
import type { TeleconsultationTexts } from './texts';

const tool = (title: string, icon: LucideName, color: Hue, target: Target): QuickToolItem => ({
  title,
  content: { iconComponent: Lucide, icon, color },
  ...target,
});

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
      tool(t.heartbeat, 'heart-pulse', 'blue', webAppPage('/heartbeat')),
      tool(t['medical-records'], 'file-text', 'green', documents('medical_record')),
      tool(t['prescription-refill'], 'briefcase', 'orange', documents('prescription')),
      tool(t['health-reports'], 'chart-column', 'purple', documents('lab_report')),
      tool(t['body-assessment'], 'activity', 'red', webAppPage('/body-assessment')),
      tool(t['emergency-help'], 'phone', 'red', { screen: 'Chat' }),
    ],
  },
  {
    kind: 'tools',
    title: t.trackers,
    content: [
      {
        title: t.water,
        content: { iconComponent: LuGlassWater, color: 'blue' },
        screen: 'WaterTracker',
      },
      tool(t.spo2, 'wind', 'blue', webAppPage('/health_trackers/trackers/spo2')),
      tool(t['blood-pressure'], 'gauge', 'purple', { screen: 'BloodPressure' }),
      tool(
        t['body-temperature'],
        'thermometer',
        'orange',
        webAppPage('/health_trackers/trackers/temperature'),
      ),
      tool(t.glucose, 'box', 'green', { screen: 'DiabetesTracker' }),
      tool(t.weight, 'box', 'orange', { screen: 'WeightTracker' }),
    ],
  },
];
