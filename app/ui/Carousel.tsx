import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Children, type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from './theme';
import { usePager } from './usePager';

interface Props {
  items?: ReactNode[];
  /** Milliseconds that an item stays before the next one comes. */
  delay?: number | string;
  showIndicators?: boolean;
  style?: StyleProp<ViewStyle>;
}

const DEFAULT_DELAY = 5000;

/** Shows its items one at a time: they move on by themselves, and the user can swipe. */
export function Carousel({ items = [], delay, showIndicators = true, style }: Props) {
  const { area, width, page, goTo, scroll } = usePager();
  const count = items.length;
  const wait = Number.parseInt(String(delay), 10) || DEFAULT_DELAY;

  const move = useRef(goTo);
  useEffect(() => {
    move.current = goTo;
  });
  // Whatever changes what is seen starts the wait again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: so does a new width
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(() => {
      const next = (page + 1) % count;
      if (next !== page) move.current(next);
    }, wait);
    return () => clearTimeout(timer);
  }, [page, width, wait, count]);

  return (
    <View style={style}>
      <ScrollView ref={area} {...scroll} decelerationRate={0.5}>
        {Children.map(items, (item) => (
          <View style={[styles.page, width > 0 && { width }]}>{item}</View>
        ))}
      </ScrollView>
      {showIndicators && count > 0 && (
        <View style={styles.dots} accessible accessibilityLabel={`${page + 1} of ${count}`}>
          {Children.map(items, (_, dot) => (
            <FontAwesome
              name={dot === page ? 'circle' : 'circle-o'}
              size={8}
              color={COLORS.blueDark}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the carousel, where its owner gives it a height.
  page: { height: '100%', alignItems: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingVertical: 12 },
});
