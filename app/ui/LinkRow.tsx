import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { DefaultText } from './text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from './theme';

/** An address with the sign that it can be shared. What a tap does is up to the `Press` around it. */
export const LinkRow = ({ link }: { link?: string }) => (
  <View style={styles.row}>
    <DefaultText size={13} color={COLORS.textColorMid} numberOfLines={1} style={styles.link}>
      {link}
    </DefaultText>
    <Feather name="share-2" size={18} color={COLORS.blueDark} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightGrey,
  },
  link: { flex: 1 },
});
