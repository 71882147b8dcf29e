import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SPACE } from '../../ui/theme';
import { usePager } from '../../ui/usePager';
import { BANNER_HEIGHT, Banner } from './Banner';

/** So many that nobody swipes to the end. */
const PAGES = Array.from({ length: 15 }, (_, page) => page);
/** From here on the next one that comes by itself is the first. */
const LAST_BY_ITSELF = 8;
const STAY_MS = 6000;

const bannerOf = (page: number) => (page % 2 === 0 ? 1 : 2);

/** Two banners in turn. */
export function Carousel() {
  const { area, width, page, goTo, scroll } = usePager();
  const move = useEffectEvent(() => goTo(page < LAST_BY_ITSELF ? page + 1 : 0));
  // Each page stays as long.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new page starts the wait again
  useEffect(() => {
    const timer = setTimeout(move, STAY_MS);
    return () => clearTimeout(timer);
  }, [page]);
  return (
    <View>
      <ScrollView ref={area} {...scroll} scrollEventThrottle={16}>
        {PAGES.map((one) => (
          <View key={one} style={[styles.page, { width }]}>
            {/* What is far from view is not drawn. */}
            {Math.abs(one - page) <= 1 && <Banner bannerNumber={bannerOf(one)} />}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {([1, 2] as const).map((banner) => (
          <View key={banner} style={[styles.dot, banner === bannerOf(page) && styles.current]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { height: BANNER_HEIGHT, justifyContent: 'flex-end', paddingHorizontal: SPACE.lg },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.sm, paddingTop: SPACE.md },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#999' },
  current: { backgroundColor: '#666' },
});
