/*
 * Draws one row of a media list: a pressable part with picture and texts, and a heart next to it.
 * The heart is a sibling of the pressable part, not a child, so liking a medium and opening it
 * stay two separate touches. Both callbacks receive the id from the row, so a list can hand the
 * same two functions to every row. That matters for memo, which skips a row only while its item
 * and both functions are the same references as before.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../core/platform/picture';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, RADIUS, SPACE } from '../../ui/theme';
import type { MediaItem } from './api';
import { Heart } from './Heart';
import { MEDIA } from './look';

interface Props {
  item: MediaItem;
  onPress: (id: number) => void;
  onLike: (id: number, is_liked: boolean) => void;
}

/** A medium in a list. */
export const MediaListItem = memo(({ item, onPress, onLike }: Props) => {
  // An empty subtitle and a duration of null or 0 leave out their line.
  const { id, title, subtitle, image, duration } = item;
  return (
    <View style={styles.card}>
      <Press onPress={() => onPress(id)} style={styles.medium}>
        <Picture source={image} recyclingKey={String(id)} style={styles.picture} />
        <View style={styles.texts}>
          <BoldText size={15} color="white" numberOfLines={2}>
            {title}
          </BoldText>
          {subtitle ? (
            <DefaultText size={13} color={COLORS.lightText} numberOfLines={2}>
              {subtitle}
            </DefaultText>
          ) : null}
          {duration ? (
            <DefaultText size={12} color={COLORS.textWBlueBack}>
              {duration} min
            </DefaultText>
          ) : null}
        </View>
      </Press>
      <Heart media={item} onLike={(is_liked) => onLike(id, is_liked)} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: SPACE.sm,
    borderWidth: 1,
    borderColor: MEDIA.border,
    borderRadius: RADIUS.lg,
    backgroundColor: MEDIA.card,
  },
  medium: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  picture: { width: 72, height: 72, borderRadius: RADIUS.md, backgroundColor: MEDIA.border },
  texts: { flex: 1, gap: 2 },
});
