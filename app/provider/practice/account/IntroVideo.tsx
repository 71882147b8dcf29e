import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { sites } from '../../../core/config/servers';
import { LoadingFullScreen } from '../../../ui/loaders';
import { Screen } from '../../../ui/Screen';
import { WebPage } from '../../../ui/web/WebPage';
import { fetchVideo } from './api';
import { getHTML } from './introPage';

/** Welcomes new experts with a video. Without the server's answer the built-in one plays. */
export function IntroVideo() {
  const { data, isPending } = useQuery({
    queryKey: ['IntroVideo'],
    queryFn: fetchVideo,
    retry: false,
  });
  const video = data?.video;
  // Large video sites refuse to play in a page that has no address.
  const target = useMemo(() => ({ html: getHTML(video), baseUrl: sites.content }), [video]);
  return <Screen>{isPending ? <LoadingFullScreen /> : <WebPage target={target} />}</Screen>;
}
