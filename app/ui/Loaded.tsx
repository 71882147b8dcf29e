import { useFocusEffect } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '../core/http/errors';
import { askAnew } from '../core/http/limited';
import { ErrorFallback } from './ErrorFallback';
import { LoadingFullScreen } from './loaders';
import { Press } from './Press';
import { BoldText, DefaultText } from './text';
import { COLORS, PALETTE, SPACE, TOUCH } from './theme';
import { useFreshData } from './useRefetchOnFocus';

export interface Stages {
  /** In place of a spinner while there is nothing to show yet, such as a `Skeletons`. */
  waiting?: ReactElement;
  /** In place of the error view. In a part of a screen a `RetryLine` is enough. */
  failed?: (error: Error, retry: () => void) => ReactElement;
}

type Query = Pick<UseQueryResult, 'error' | 'isFetching' | 'isStale' | 'refetch'>;

interface Props<Data> extends Stages {
  query: Query & { data: Data | undefined };
  children: (data: Data) => ReactNode;
}

/**
 * Shows what a query brings, and until then that it loads or has failed. What has been shown once
 * stays, also when a reload fails. It is read again whenever the user comes back, unless the query's
 * `staleTime` says that it is still good.
 */
export function Loaded<Data>({ query, children, ...stages }: Props<Data>) {
  useFreshQuery(query);
  return query.data === undefined ? <NotLoaded query={query} {...stages} /> : children(query.data);
}

export const useFreshQuery = ({ isStale, refetch }: Query) =>
  useFreshData((options) => isStale && refetch(options));

/** Stands in the place of data that has never arrived. */
export function NotLoaded({ query, waiting, failed }: Stages & { query: Query }) {
  const { error, isFetching, refetch } = query;
  // The query joins what is under way, which may have been asked on a line that is gone.
  useFocusEffect(askAnew);
  // A query that is not asked yet waits, too.
  if (isFetching || !error) return waiting ?? <LoadingFullScreen />;
  const retry = () => void refetch();
  return (
    failed?.(error, retry) ?? (
      <ErrorFallback message={messageOf(error)} action={{ action: retry }} />
    )
  );
}

interface RetryLineProps {
  error: unknown;
  retry: () => void;
  /** What lies behind it is dark. */
  isOnDark?: boolean;
}

/** A failure within a screen that has other things to show. */
export const RetryLine = ({ error, retry, isOnDark }: RetryLineProps) => (
  <View style={styles.line}>
    <DefaultText
      size={14}
      color={isOnDark ? COLORS.lightText : PALETTE.gray[500]}
      accessibilityRole="alert"
      style={styles.text}
    >
      {messageOf(error)}
    </DefaultText>
    <Press onPress={retry} style={styles.retry}>
      <BoldText size={14} color={isOnDark ? COLORS.skyBlue : COLORS.blueDark}>
        Retry
      </BoldText>
    </Press>
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.xs,
  },
  text: { textAlign: 'center', flexShrink: 1 },
  retry: { minWidth: TOUCH, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
