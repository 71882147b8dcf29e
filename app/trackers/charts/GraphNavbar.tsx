import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';

interface Props {
  title: string;
  /** For example "05 - 11 Jan". */
  range: string;
  darkMode: boolean;
  /** What leads to older and to newer points; nothing at either end. */
  handleLeft?: () => void;
  handleRight?: () => void;
}

/** A chart's title, and the days that it shows with the way to those before and after. */
export function GraphNavbar({ title, range, darkMode, handleLeft, handleRight }: Props) {
  const color = darkMode ? COLORS.lightText : 'black';
  return (
    <View>
      <BoldText size={15} color={color} numberOfLines={1} style={styles.title}>
        {title}
      </BoldText>
      <View style={styles.pager}>
        <ToolButton label="Earlier days" disabled={!handleLeft} onPress={handleLeft}>
          <Ionicons name="chevron-back" size={18} color={color} />
        </ToolButton>
        <DefaultText
          size={13}
          color={color}
          // Large letters need both.
          numberOfLines={2}
          accessibilityLiveRegion="polite"
          style={styles.range}
        >
          {range}
        </DefaultText>
        <ToolButton label="Later days" disabled={!handleRight} onPress={handleRight}>
          <Ionicons name="chevron-forward" size={18} color={color} />
        </ToolButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.md },
  range: { flexShrink: 1, textAlign: 'center' },
  pager: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
