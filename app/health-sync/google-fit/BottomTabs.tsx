import { TopTabs } from '../../ui/TopTabs';
import type { FitnessCorp } from './api';
import { Leaderboards } from './Leaderboards';
import { Overview } from './Overview';
import { TeamLeaderboard } from './TeamLeaderboard';

/** What Google Fit tells, and how that compares. Teams take part in a company's event alone. */
export const BottomTabs = ({ corp }: { corp?: FitnessCorp }) => (
  <TopTabs
    tabs={[
      { title: 'Overview', pane: <Overview corp={corp} /> },
      { title: 'Leadersboard', pane: <Leaderboards corp={corp} /> },
      ...(corp?.event ? [{ title: 'Teams', pane: <TeamLeaderboard corp={corp} /> }] : []),
    ]}
  />
);
