// What homes show of the pathways. The modules run only where a home has the section.

/** Today's activities of a service. It also opens the one that is featured. */
export function PathwayView(props: import('./TodaysPlan').Props) {
  const { TodaysPlan } = require('./TodaysPlan') as typeof import('./TodaysPlan');
  return <TodaysPlan {...props} />;
}

/** An expert's way to their own pathway. It also opens the activity that is featured there. */
export function ProviderPathwayHomeCard(props: import('./ScoreCard').Props) {
  const { ScoreCard } = require('./ScoreCard') as typeof import('./ScoreCard');
  return <ScoreCard {...props} />;
}
