import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { DefaultText } from '../../ui/text';
import { SHADES } from '../../ui/theme';
import { getQuote } from '../api';

const FALLBACK = '\t“The journey of a thousand miles begins beneath one’s feet.” – Laozi';

/** The quote of the day. */
export function Quote() {
  const { data } = useQuery({ queryKey: ['QUOTE'], queryFn: getQuote });
  return (
    <DefaultText size={12} color={SHADES.mutedText} style={styles.quote}>
      {data ? data.Quote : FALLBACK}
    </DefaultText>
  );
}

const styles = StyleSheet.create({
  quote: { width: '75%', alignSelf: 'center', textAlign: 'center' },
});
