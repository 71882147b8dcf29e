/*
 * Shows a picture with a name below it and opens the category's screen with its id. The card takes
 * the fields of a category as separate props, so memo compares them one by one, and a new object
 * with the same values does not draw it again.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '../../../core/platform/picture';
import { Press } from '../../../ui/Press';
import { DefaultText } from '../../../ui/text';
import { RADIUS, SPACE } from '../../../ui/theme';
import type { MediaCategorySummary } from '../api';
import { MEDIA } from '../look';

/** Leads to a category, or to a collection. */
export const CategoryCard = memo(({ id, name, image }: MediaCategorySummary) => {
  const navigation = useNavigation();
  return (
    <Press
      onPress={() => navigation.navigate('MediaCategory', { categoryId: id })}
      style={styles.card}
    >
      <Picture source={image} recyclingKey={String(id)} style={styles.picture} />
      <DefaultText size={13} color="white" numberOfLines={2} style={styles.name}>
        {name}
      </DefaultText>
    </Press>
  );
});

/**
 * The picture is as wide as the card and square, so the columns around it decide its size.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.xs },
  picture: {
    width: '100%',
    aspectRatio: 1,
    borderWidth: 1,
    borderColor: MEDIA.border,
    borderRadius: RADIUS.lg,
    backgroundColor: MEDIA.card,
  },
  name: { textAlign: 'center' },
});
