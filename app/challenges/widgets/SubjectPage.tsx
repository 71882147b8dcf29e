import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRefusal, messageOf } from '../../core/http/errors';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { Loaded } from '../../ui/Loaded';
import { Notice } from '../../ui/Notice';
import { SkeletonPage } from '../../ui/Page';
import { RoundPicture } from '../../ui/RoundPicture';
import { Screen } from '../../ui/Screen';
import { Skeleton } from '../../ui/Skeleton';
import { TitleBar } from '../../ui/TitleBar';
import { COLORS } from '../../ui/theme';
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
    <Screen style={styles.screen}>
      <TitleBar
        size={18}
        title={data?.name ?? (isWaiting ? <Skeleton style={styles.title} /> : title)}
      >
        {data && (aside ? aside(data) : <RoundPicture uri={data.img} size={40} />)}
      </TitleBar>
      <View style={styles.page}>
        <Loaded query={query} waiting={<SkeletonPage />} failed={failed}>
          {children}
        </Loaded>
      </View>
    </Screen>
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
  screen: { backgroundColor: 'white' },
  page: { flex: 1, backgroundColor: COLORS.screenBg },
  title: { width: 150, height: 19 },
});
