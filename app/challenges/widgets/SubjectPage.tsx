import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isRefusal, messageOf } from '../../core/http/errors';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { Notice } from '../../ui/Notice';
import { Page, SkeletonPage } from '../../ui/Page';
import { RoundPicture } from '../../ui/RoundPicture';
import { Skeleton } from '../../ui/Skeleton';
import { isOut } from '../api';

interface Props<Data> {
  query: Pick<UseQueryResult<Data>, 'data' | 'error' | 'isFetching' | 'isStale' | 'refetch'>;
  /** The title where there is nothing to show. */
  title: string;
  /** What stands at the end of the bar in place of the picture. */
  aside?: (data: Data) => ReactNode;
  failed: (error: Error, retry: () => void) => ReactElement;
  children: (data: Data) => ReactNode;
}

/** A screen about one challenge or team, under its name and picture. */
export function SubjectPage<Data extends { name: string; img: string }>(props: Props<Data>) {
  const { title, aside, failed, children } = props;
  // What somebody has deleted meanwhile does not stay on show, nor what one was taken out of.
  const query = isOut(props.query.error) ? { ...props.query, data: undefined } : props.query;
  const { data, error, isFetching } = query;
  const isWaiting = !data && (isFetching || !error);
  return (
    <Page
      size={18}
      title={data?.name ?? (isWaiting ? <Skeleton style={styles.title} /> : title)}
      choice={data && (aside ? aside(data) : <RoundPicture uri={data.img} size={40} />)}
    >
      <Loaded query={query} waiting={<SkeletonPage />} failed={failed}>
        {children}
      </Loaded>
    </Page>
  );
}

/** What the server refuses stays so. All else may come right, and can be tried again. */
export const notFound =
  (textOf: (error: Error) => string = () => 'Challenge Not found') =>
  (error: Error, retry: () => void) =>
    isRefusal(error) ? (
      <Notice title={textOf(error)} />
    ) : (
      <ErrorFallback message={messageOf(error)} action={{ action: retry }} />
    );

const styles = StyleSheet.create({
  title: { width: 150, height: 19 },
});
