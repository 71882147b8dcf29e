import { useState } from 'react';
import { CongratsModal } from './CongratsModal';
import { useCelebration } from './celebrations';

/** Congratulates the user on what they have done, over the screen that it is drawn on. */
export function Celebration() {
  const { celebrated, close } = useCelebration();
  // Stays readable while it fades away.
  const [shown, setShown] = useState(celebrated);
  if (celebrated && celebrated !== shown) setShown(celebrated);
  if (!shown) return null;
  return (
    <CongratsModal
      isVisible={celebrated !== undefined}
      onClose={() => close(shown.id)}
      points={shown.engagement_point ?? 0}
      activityName={shown.activity_name}
    />
  );
}
