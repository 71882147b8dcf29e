/*
 * Describes the financial home for EditionHome: a pathway, a self-care card and six planning
 * tools. EditionHome reads the texts first and passes them to content, which returns the tag line
 * and the sections. The card and the tools all lead into the web app under financial_wellbeing,
 * and there is no plan offer.
 */
import Feather from '@expo/vector-icons/Feather';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { Lucide } from '../../icons/lucide';
import { EditionHome } from './EditionHome';
import { type HomeTable, tool, webAppPage } from './homeTable';

/**
 * The tag line, the card and the tools take their words from here by key, so no visible label is
 * written into content itself.
 */
const texts = pageTexts('finance', {
  'financial-plans': 'Financial Plans',
  'self-care-title': 'Self Care',
  'self-care-subtitle': 'Learn healthy financial habits and planning',
  'quick-tools': 'Quick Tools',
  'investment-planner': 'Investment Planner',
  'loan-emi-planner': 'Loan & EMI Planner',
  'goal-planner': 'Goal Planner',
  'budget-planner': 'Budget Planner',
  'emergency-fund': 'Emergency Fund',
  'financial-health-score': 'Financial Health Score',
});

/**
 * No service is set on the table, so EditionHome passes undefined as the frame's service_id. The
 * pathway section names its service itself and does not depend on that field.
 */
const home: HomeTable<typeof texts.english> = {
  // Called as a hook by EditionHome, never from content, since content runs inside useMemo where
  // hooks are not allowed.
  useTexts: () => usePageTexts(texts),
  chatTab: 'experts',
  // With three sections nothing is left for Later. While pathways are off the first of them draws
  // nothing and the self-care card is the topmost. HomeBody keys the sections by index, so the
  // list should stay fixed and not grow or shrink with some condition.
  content: (t) => ({
    tagLine: t['financial-plans'],
    sections: [
      { kind: 'pathway', service: SERVICE_IDS.FINANCE },
      {
        kind: 'resource',
        icon: 'library',
        title: t['self-care-title'],
        subtitle: t['self-care-subtitle'],
        themeColor: 'amber',
        target: webAppPage('financial_wellbeing'),
      },
      {
        kind: 'tools',
        title: t['quick-tools'],
        content: [
          tool(
            t['investment-planner'],
            [Feather, 'trending-up'],
            'green',
            webAppPage('financial_wellbeing/investment-planner'),
          ),
          tool(
            t['loan-emi-planner'],
            [Lucide, 'library'],
            'blue',
            webAppPage('financial_wellbeing/loan-emi-planner'),
          ),
          tool(
            t['goal-planner'],
            [Feather, 'target'],
            'orange',
            webAppPage('financial_wellbeing/goal-planner'),
          ),
          tool(
            t['budget-planner'],
            [Lucide, 'chart-column'],
            'purple',
            webAppPage('financial_wellbeing/budget-planner'),
          ),
          tool(
            t['emergency-fund'],
            [Feather, 'shield'],
            'red',
            webAppPage('financial_wellbeing/emergency-fund'),
          ),
          tool(
            t['financial-health-score'],
            [Feather, 'activity'],
            'yellow',
            webAppPage('financial_wellbeing/financial-health-score'),
          ),
        ],
      },
    ],
  }),
};

/** Financial well-being. No edition opens on it. */
export const Finance = () => <EditionHome home={home} />;
