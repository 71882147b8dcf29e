import { StyleSheet, View } from 'react-native';
import { COLORS, type Hue, PALETTE } from '../../core/config/constants/colors';
import { Lucide, type LucideName } from '../../icons/lucide';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { RADIUS, SHADOW, SPACE } from '../../ui/theme';

interface Props {
  icon: LucideName;
  title: string;
  subtitle: string;
  themeColor: Hue;
  handleClick: () => void;
}

/** A row that leads to a collection of pages. */
export const ResourcesTab = ({ icon, title, subtitle, themeColor, handleClick }: Props) => (
  <Press onPress={handleClick} style={styles.card}>
    <View style={[styles.icon, { backgroundColor: PALETTE[themeColor][500] }]}>
      <Lucide name={icon} size={24} color="white" />
    </View>
    <View style={styles.texts}>
      <BoldText size={16} color={COLORS.textColorDark}>
        {title}
      </BoldText>
      <DefaultText size={12} color={PALETTE.gray[500]}>
        {subtitle}
      </DefaultText>
    </View>
    <View style={[styles.arrow, { backgroundColor: PALETTE[themeColor][100] }]}>
      <Lucide name="arrow-right" size={18} color={PALETTE[themeColor][700]} />
    </View>
  </Press>
);

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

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
  icon: { width: 48, height: 48, borderRadius: 14, ...centred },
  texts: { flex: 1 },
  arrow: { width: 34, height: 34, borderRadius: 10, ...centred },
});
