import { useState } from 'react';
import type { WebTarget } from './webView';

/** What a web view shows, and the key of the view that shows it. */
export function useWebLoad(target: WebTarget) {
  const [load, setLoad] = useState({ target, key: 0 });
  if (load.target !== target) {
    setLoad({ target, key: 'isNext' in target && target.isNext ? load.key : load.key + 1 });
  }
  return load;
}
