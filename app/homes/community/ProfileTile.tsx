import AntDesign from '@expo/vector-icons/AntDesign';
import type { ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { open } from '../../core/navigation/navigationRef';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { COLORS, RADIUS, SHADOW, SPACE } from '../../ui/theme';

interface Props {
  title: string;
  icon: ReactElement;
  /** Of the box behind the icon. */
  color: string;
  /** Without one the site's own first page opens. */
  url?: string;
}

/** Leads to a page of the user's own on the community site. */
export function ProfileTile({ title, icon, color, url }: Props) {
  const side = (useWindowDimensions().width - 50) / 3.5;
  return (
    <Press
      accessibilityLabel={title}
      onPress={() => open({ screen: 'WebView', params: { url } })}
      style={[styles.tile, { width: side, height: side }]}
    >
      <View style={[styles.icon, { backgroundColor: color }]}>{icon}</View>
      <View style={styles.foot}>
        <BoldText
          size={11}
          // Larger words would not fit beside the sign.
          maxFontSizeMultiplier={1.1}
          numberOfLines={1}
          color={COLORS.textColorDark}
          style={styles.title}
        >
          {title}
        </BoldText>
        <AntDesign name="right" size={10} color={COLORS.textColorLight} />
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: {
    justifyContent: 'space-between',
    padding: SPACE.sm,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  icon: { alignSelf: 'flex-end', padding: 6, borderRadius: RADIUS.sm },
  foot: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});
