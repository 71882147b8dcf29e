import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { DefaultText } from '../../ui/text';
import { useRefetchOnFocus } from '../../ui/useRefetchOnFocus';
import { getQuote } from '../api';

const FALLBACK = '\t“The journey of a thousand miles begins beneath one’s feet.” – Laozi';

const queryKey = ['QUOTE'];

/** The quote of the day. */
export function Quote() {
  const { data, refetch } = useQuery({ queryKey, queryFn: getQuote });
  const queryClient = useQueryClient();
  // Phones keep an app for days.
  const renew = useCallback(() => {
    const asked = queryClient.getQueryState(queryKey)?.dataUpdatedAt;
    if (asked && new Date(asked).toDateString() !== new Date().toDateString()) void refetch();
  }, [queryClient, refetch]);
  useRefetchOnFocus(renew, renew);
  return (
    <DefaultText size={12} color={PALETTE.gray[500]} style={styles.quote}>
      {data ? data.Quote : FALLBACK}
    </DefaultText>
  );
}

const styles = StyleSheet.create({
  quote: { width: '75%', alignSelf: 'center', textAlign: 'center' },
});
