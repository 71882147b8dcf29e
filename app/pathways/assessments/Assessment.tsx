import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { LoadingFullScreen } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { useGoBack, useLeave } from '../../ui/useGoBack';
import { assessmentKeys, get_assessment_url } from './api';

/** Leads from the link of an assessment to the page on which it is taken. */
export function Assessment() {
  const { assessment_name, corp_activity_id } = useParams<'Assessment'>();
  const goBack = useGoBack();
  const leave = useLeave();
  const { data: url, error } = useQuery({
    queryKey: assessmentKeys.page(assessment_name, corp_activity_id),
    queryFn: () => get_assessment_url(assessment_name, corp_activity_id),
    // The next visit gets a page of its own.
    gcTime: 0,
  });
  useEffect(() => {
    if (url) leave('WebView', { url });
  }, [url, leave]);
  return (
    <Screen>
      {error ? (
        <ErrorFallback message={messageOf(error)} action={{ label: 'Go back', action: goBack }} />
      ) : (
        <LoadingFullScreen text="Redirecting to assessment..." />
      )}
    </Screen>
  );
}
