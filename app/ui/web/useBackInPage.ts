import { type RefObject, useState } from 'react';
import type { WebViewHandle } from '../../core/platform/web/webView';
import { useBackLayer, useOnOpenRoute } from '../useBackLayer';

/**
 * While `setGoesBack` was last told true, the back key goes back in the page. Otherwise it is left to the
 * navigator, which closes the screen.
 */
export function useBackInPage(view: RefObject<WebViewHandle | null>) {
  const [goesBack, setGoesBack] = useState(false);
  const isOnTop = useOnOpenRoute();
  useBackLayer(isOnTop && goesBack ? () => view.current?.goBack() : undefined);
  return setGoesBack;
}
