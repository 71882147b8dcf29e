import { NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppFrame } from '../../ui/AppFrame';
import { ErrorBoundary } from '../../ui/ErrorBoundary';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { askAnew } from '../http/limited';
import { goBack, holdNavigator } from '../navigation/navigationRef';
import { appState } from '../platform/appState';
import { backKey } from '../platform/backKey';
import { loadFonts } from '../platform/fonts';
import { ScreenCover } from '../platform/screenCover';
import { isScreenGuardEnabled, setupScreenGuard } from '../platform/screenGuard';
import { splash } from '../platform/splash';
import { store } from '../store';
import { App } from './App';
import { findZone } from './appUpdate';
import { hydrateStore } from './hydrate';
import { listenForRoutes, openStartRoute } from './outsideRoutes';
import { beginSession, readLanguage } from './startSession';

async function startUp(): Promise<void> {
  const fonts = loadFonts().catch(() => {});
  try {
    await hydrateStore();
    const { session } = store.getState();
    if (session) beginSession(session);
    else await readLanguage();
    await openStartRoute();
  } catch {
    // Without a stored session the app starts signed out.
  }
  await fonts;
}

/** The root hears of a return before its screens do, which then show the hours and read the data anew. */
function comeBack(): void {
  findZone();
  askAnew();
}

/**
 * The root. It stays empty under the splash screen until the stored session is back and the link or
 * notification that opened the app has been looked at: the server is asked before anything is drawn,
 * and the first navigator opens in the right place.
 */
export function StartApp() {
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    // Off as the app starts. But Android draws the root anew in each window, and each has a guard of its own.
    setupScreenGuard(isScreenGuardEnabled()).catch(() => {});
    void startUp().then(() => setReady(true));
    return listenForRoutes();
  }, []);

  useEffect(() => backKey.onPress(goBack), []);
  useEffect(() => appState.onChange((state) => state === 'active' && comeBack()), []);

  useEffect(() => {
    if (isReady) splash.hide();
  }, [isReady]);

  if (!isReady) return null;
  return (
    <AppFrame>
      <ErrorBoundary
        event="GLOBAL-UNHANDLED"
        fallback={(retry, error) => (
          <ErrorFallback
            message="Something went wrong"
            error={error}
            action={{ label: 'Retry', action: retry }}
          />
        )}
      >
        <NavigationContainer
          ref={holdNavigator}
          // A link may name a screen that this edition does not have.
          onUnhandledAction={() => {}}
          documentTitle={{ enabled: false }}
        >
          <App />
        </NavigationContainer>
      </ErrorBoundary>
      <ScreenCover />
    </AppFrame>
  );
}
