import { Notice } from './Notice';
import { PopupScreen } from './PopupScreen';

/** In place of screens that only the client editions have. */
export const NotFoundPopup = () => (
  <PopupScreen snapPoints={['40%']}>
    <Notice title="This service is not available" />
  </PopupScreen>
);
