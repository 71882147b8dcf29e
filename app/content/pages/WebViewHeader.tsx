import { useParams } from '../../core/navigation/useParams';
import { PageUnderBar } from '../../ui/web/PageUnderBar';

/** Any page that needs no session of ours. */
export function WebViewHeader() {
  const { url, headers } = useParams<'WebViewHeader'>();
  return <PageUnderBar url={url} headers={headers} />;
}
