import {
  createContext,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { emitter } from '../core/flow/emitter';
import { device } from '../core/platform/device';

/** An iPhone needs about half a second to take a modal away that fades or slides. */
const LEAVING_MS = 600;

/** The modals that want to stand over one window, the one on show first. */
function createLine() {
  let modals: object[] = [];
  const leaving = new Map<object, ReturnType<typeof setTimeout>>();
  const changes = emitter();
  const set = (next: object[]) => {
    modals = next;
    changes.tell();
  };
  return {
    subscribe: changes.on,
    first: () => modals[0],
    join(modal: object) {
      clearTimeout(leaving.get(modal));
      if (!modals.includes(modal)) set([...modals, modal]);
    },
    leave(modal: object, ms: number) {
      const go = () => set(modals.filter((other) => other !== modal));
      leaving.set(modal, setTimeout(go, ms));
    },
  };
}

/** The window in which something is drawn: the app's, or that of a modal. */
export const ModalWindow = createContext({ line: createLine(), isOpen: true });

/**
 * Over each window an iPhone shows one modal at a time. A second one would never come, not even after
 * the first, so it waits for its turn. And a modal that goes before those that it holds would stay, so
 * it goes last.
 */
export function useModalTurn(isWanted: boolean, isAnimated: boolean) {
  const isIphone = device.system === 'ios';
  const { line, isOpen } = useContext(ModalWindow);
  const [own] = useState(createLine);
  const isFirst = useSyncExternalStore(line.subscribe, () => line.first() === own);
  const isCovered = useSyncExternalStore(own.subscribe, () => own.first() !== undefined);
  const wants = isWanted && isOpen;
  const holds = isIphone && (wants || isCovered);
  useLayoutEffect(() => {
    if (!holds) return;
    line.join(own);
    return () => line.leave(own, isAnimated ? LEAVING_MS : 0);
  }, [holds, isAnimated, line, own]);
  return {
    isShown: isIphone ? holds && isFirst : isWanted,
    window: useMemo(() => ({ line: own, isOpen: wants }), [own, wants]),
  };
}
