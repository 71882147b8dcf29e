/*
 * Shows the error screen with a sample failure, so that its report button appears too.
 */
import { ErrorFallback } from './ErrorFallback';
import { useGoBack } from './useGoBack';

export function ErrorKit() {
  const goBack = useGoBack();
  return (
    <ErrorFallback
      message="Your appointments could not be loaded."
      error={new Error('Sample')}
      action={{ label: 'Go back', action: goBack }}
    />
  );
}
