import { clipboard } from './clipboard';
import { showDialog } from './dialog.web';
import type { share as Share } from './share';

/** Few desktop browsers have a share sheet; this one offers what every sheet does. */
export const share: typeof Share = (message, _url, title = 'Share') =>
  new Promise((resolve, reject) => {
    const buttons = [
      { text: 'Cancel', style: 'cancel' as const },
      {
        text: 'Copy',
        onPress: () => clipboard.copy(message).then(resolve, reject),
      },
    ];
    showDialog({ title, text: message, buttons }, resolve);
  });
