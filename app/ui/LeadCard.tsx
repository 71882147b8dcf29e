import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Press } from './Press';
import { BoldText, DefaultText } from './text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from './theme';

interface Props {
  icon: ReactElement;
  /** Colour of the tile behind the icon. */
  tileColor?: string;
  title: string;
  text?: string;
  onPress: () => void;
  /** On a dark ground it is translucent. */
  darkMode?: boolean;
  /** In place of the chevron. */
  end?: ReactElement;
  style?: StyleProp<ViewStyle>;
}

/** A card over the whole width that leads to a screen and says in a line what is there. */
export const LeadCard = ({
  icon,
  tileColor,
  title,
  text,
  onPress,
  darkMode = false,
  end,
  style,
}: Props) => (
  <Press
    accessibilityLabel={text ? `${title}: ${text}` : title}
    onPress={onPress}
    style={[styles.card, darkMode && styles.dark, style]}
  >
    <View style={[styles.tile, { backgroundColor: tileColor }]}>{icon}</View>
    <View style={styles.texts}>
      <BoldText size={16} color={darkMode ? 'white' : COLORS.textColorDark}>
        {title}
      </BoldText>
      {text ? (
        <DefaultText size={12} color={darkMode ? PALETTE.slate[300] : PALETTE.gray[500]}>
          {text}
        </DefaultText>
      ) : null}
    </View>
    {end ?? (
      <Ionicons
        name="chevron-forward"
        size={22}
        color={darkMode ? PALETTE.slate[300] : COLORS.textColorLight}
      />
    )}
  </Press>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  dark: { backgroundColor: '#ffffff1f' },
  tile: {
    width: 48,
    height: 48,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1 },
});
