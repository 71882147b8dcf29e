/*
 * Shows the quote that `getQuote` delivers, or a fixed one as long as there is no data, be it
 * before the first answer or after a failure.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { today } from '../../core/dates/day';
import { DefaultText } from '../../ui/text';
import { PALETTE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { getQuote } from '../api';

const FALLBACK = '\t“The journey of a thousand miles begins beneath one’s feet.” – Laozi';

/** The quote of the day. */
export function Quote() {
  // The day is part of the key, so a new day starts a new query; the earlier quote stays up until
  // its answer comes.
  const { data } = useQuery({
    queryKey: ['QUOTE', useClock(today)],
    queryFn: getQuote,
    placeholderData: keepPreviousData,
  });
  return (
    <DefaultText size={12} color={PALETTE.gray[500]} style={styles.quote}>
      {data ? data.Quote : FALLBACK}
    </DefaultText>
  );
}

const styles = StyleSheet.create({
  quote: { width: '75%', alignSelf: 'center', textAlign: 'center' },
});
