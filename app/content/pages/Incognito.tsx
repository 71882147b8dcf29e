import { useParams } from '../../core/navigation/useParams';
import { PageUnderBar } from '../../ui/web/PageUnderBar';
import { LoadingCircles } from './LoadingCircles';

/** A private page: it knows nothing of what the other pages have stored, and leaves nothing. */
export function Incognito() {
  const { url } = useParams<'Incognito'>();
  return <PageUnderBar url={url} isPrivate loader={<LoadingCircles />} loadsOnce />;
}
