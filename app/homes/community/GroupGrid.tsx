/*
 * Lays community groups out as wrapping rows of round pictures with their names below, and opens a
 * group's page on the community site when it is pressed. The window's shorter side sets the size
 * of a picture and its ratio to the width sets the number of columns, so turning the phone adds
 * columns and leaves the pictures as they are.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { sites } from '../../core/config/servers';
import { open } from '../../core/navigation/navigationRef';
import { Picture } from '../../core/platform/picture';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, FILL, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { sitePage } from '../editions/homeTable';
import type { CommunityGroup } from './api';

/** Three in a row on a phone that is held upright, and as large when it is turned. */
export function GroupGrid({ groups }: { groups: CommunityGroup[] }) {
  const { width, height } = useWindowDimensions();
  // The same value for both ways of holding the phone, which keeps size steady. A window of 390 by
  // 844 gives 390 either way, so size is floor(290 / 3) = 96.
  const shortSide = Math.min(width, height);
  const size = Math.floor((shortSide - 100) / 3);
  // Never below 3, because width is at least shortSide. With the window above it is 3 upright and
  // floor(2532 / 390) = 6 when turned, which makes a cell 33.3% or 16.7% wide.
  const columns = Math.floor((3 * width) / shortSide);
  return (
    <View style={styles.card}>
      {groups.map(({ id, name, image, slug }) => (
        <View key={id} style={[styles.cell, { width: `${100 / columns}%` }]}>
          <Press
            accessibilityLabel={name}
            onPress={() => open(sitePage(sites.community, `/groups/${slug}`))}
            style={[styles.group, { width: size }]}
          >
            <View style={[styles.picture, { width: size, height: size, borderRadius: size / 2 }]}>
              <AntDesign name="team" size={size / 3} color={PALETTE.blue[300]} />
              <Picture source={image} style={FILL} />
            </View>
            <DefaultText size={11} color={COLORS.textColorMid} style={styles.name}>
              {name}
            </DefaultText>
          </Press>
        </View>
      ))}
    </View>
  );
}

/**
 * The cells' percentages already fill a row, so there is a gap between rows but none between
 * columns; one would push the last cell onto the next row. The hidden overflow cuts a square image
 * to the circle.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: SPACE.lg,
    paddingVertical: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  cell: { alignItems: 'center' },
  group: { alignItems: 'center', gap: SPACE.sm },
  // The sign shows where a group has no picture.
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: PALETTE.blue[50],
  },
  name: { alignSelf: 'stretch', textAlign: 'center' },
});
