import { useNavigation, useRoute } from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { DefaultHeader } from './DefaultHeader';
import { ErrorBoundary } from './ErrorBoundary';
import { ErrorFallback } from './ErrorFallback';
import { Screen } from './Screen';
import { BoldText } from './text';
import { COLORS, SPACE } from './theme';

/** Keeps a failure to the screen in which it happens, with a way out of it. Every route has one. */
export const ScreenGuard = ({
  event = 'UNHANDLED',
  children,
}: {
  event?: string;
  children: ReactNode;
}) => (
  <ErrorBoundary event={event} fallback={(retry) => <FailedScreen onRetry={retry} />}>
    {children}
  </ErrorBoundary>
);

/** For a screen whose failures are reported under a name of their own. */
export function withErrorBoundary<Props extends object>(
  Guarded: ComponentType<Props>,
  event?: string,
): ComponentType<Props> {
  return (props) => (
    <ScreenGuard event={event}>
      <Guarded {...props} />
    </ScreenGuard>
  );
}

/** It reads nothing that may have been the cause. */
function FailedScreen({ onRetry }: { onRetry: () => void }) {
  const navigation = useNavigation();
  const isHome = useRoute().name === 'Home';
  return (
    <Screen>
      {!isHome && <DefaultHeader />}
      <ErrorFallback action={{ label: 'Retry', action: onRetry }} />
      {isHome && (
        // Nothing lies beneath the home, and the way to an expert must stay open.
        <BoldText
          accessibilityRole="link"
          color={COLORS.blueDark}
          onPress={() => navigation.navigate('Chat')}
          style={styles.link}
        >
          Open your chats
        </BoldText>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  link: { padding: SPACE.xl, textAlign: 'center' },
});
