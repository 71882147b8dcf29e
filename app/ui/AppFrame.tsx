import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { queryClient } from '../core/http/queryClient';
import { store } from '../core/store';
import { FinalLayer } from './FinalLayer';
import { SnackbarHost, touchWatch } from './snackbar';
import { HereAndToday, hereAndToday, useClock } from './useClock';

/** What every screen relies on: gestures, safe area, keyboard, server data, the store, the snackbar. */
export const AppFrame = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView {...touchWatch} style={styles.fill}>
    {/* Else nothing is drawn until the phone has measured an empty view. */}
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <KeyboardProvider>
        <QueryClientProvider client={queryClient}>
          <Provider store={store}>
            {/* Android would write white on the app's white headers. */}
            <StatusBar barStyle="dark-content" />
            <HereAndToday value={useClock(hereAndToday)}>{children}</HereAndToday>
            <FinalLayer />
            <SnackbarHost />
          </Provider>
        </QueryClientProvider>
      </KeyboardProvider>
    </SafeAreaProvider>
  </GestureHandlerRootView>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
