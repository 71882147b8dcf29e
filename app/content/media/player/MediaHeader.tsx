/*
 * Draws a half transparent bar with the way back, the title and, if there is one, a subtitle. The
 * safe area is added as padding and not as margin, so the bar's colour also fills the strip behind
 * the status bar while its content stays below it.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CompactHeader } from '../../../ui/CompactHeader';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, SPACE } from '../../../ui/theme';

interface Props {
  /**
   * Optional, because the bar is also shown while the medium is still loading or has failed to
   * load.
   */
  title?: string;
  subtitle?: string;
  /**
   * Handed on to CompactHeader as it is, undefined included.
   */
  onBack?: () => void;
}

/** Lies over the picture. */
export function MediaHeader({ title, subtitle, onBack }: Props) {
  const { top, left, right } = useSafeAreaInsets();
  return (
    <View
      style={[styles.bar, { paddingTop: top + SPACE.xs, paddingLeft: left, paddingRight: right }]}
    >
      <CompactHeader iconColor="white" handleGoBack={onBack} childStyle={styles.titles}>
        <BoldText size={16} color="white" accessibilityRole="header" style={styles.centred}>
          {title}
        </BoldText>
        {subtitle ? (
          <DefaultText size={13} color={COLORS.lightText} numberOfLines={2} style={styles.centred}>
            {subtitle}
          </DefaultText>
        ) : null}
      </CompactHeader>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingBottom: SPACE.xs, backgroundColor: 'rgba(0, 10, 30, 0.45)' },
  // As much at the right as the arrow takes at the left.
  titles: { flexDirection: 'column', justifyContent: 'center', paddingRight: 48 },
  centred: { textAlign: 'center' },
});
