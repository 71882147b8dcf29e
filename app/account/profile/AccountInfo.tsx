/*
 * Lists email, country, timezone and language as rows that are only read. It holds no state and
 * formats nothing, since the strings come ready for display from the caller.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../ui/Card';
import { DefaultText, Tiny } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { type IconName, RowsTitle } from '../cards';

/**
 * The values are shown as given. An empty string would leave a row with its label alone, so a
 * fallback text has to be put in before.
 */
interface Props {
  email: string;
  country: string;
  timezone: string;
  language: string;
}

/** The account at a glance. */
export const AccountInfo = ({ email, country, timezone, language }: Props) => (
  <Card style={styles.card}>
    <RowsTitle text="ACCOUNT INFO" />
    <Row icon="mail" label="EMAIL" value={email} />
    <Row icon="map-pin" label="COUNTRY" value={country} />
    <Row icon="clock" label="TIMEZONE" value={timezone} />
    <Row icon="globe" label="LANGUAGE" value={language} />
  </Card>
);

/**
 * The texts take the width left beside the icon, so a long address wraps there.
 */
const Row = ({ icon, label, value }: { icon: IconName; label: string; value: string }) => (
  <View style={styles.row}>
    <Feather name={icon} size={18} color={COLORS.blueDark} />
    <View style={styles.texts}>
      <Tiny poppins color={PALETTE.gray[500]}>
        {label}
      </Tiny>
      <DefaultText size={14}>{value}</DefaultText>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { gap: SPACE.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1 },
});
