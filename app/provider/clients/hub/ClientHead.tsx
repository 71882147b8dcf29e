import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../../core/config/constants/colors';
import { FormButton } from '../../../ui/FormButton';
import { Portrait } from '../../../ui/Portrait';
import { BoldText, DefaultText } from '../../../ui/text';
import { RADIUS, SPACE } from '../../../ui/theme';
import type { ClientProfile } from './api';

interface Props {
  client: { user_id: number; service_id?: number };
  name: string;
  user: ClientProfile['user'];
}

/** Who the client is, with the ways to part from them. */
export function ClientHead({ client: { user_id, service_id }, name, user }: Props) {
  const navigation = useNavigation();
  return (
    <View style={styles.head}>
      <View style={styles.ring}>
        <Portrait uri={user?.img} size={120} />
      </View>
      <View>
        <BoldText size={20} color={COLORS.blueDark} accessibilityRole="header" style={styles.text}>
          {name}
        </BoldText>
        <DefaultText size={14} color={PALETTE.gray[500]} style={styles.text}>
          {`#${user?.id || ''}`}
        </DefaultText>
      </View>
      <View style={styles.buttons}>
        <FormButton
          isOutlined
          label="Drop"
          icon="people-outline"
          color={PALETTE.amber[700]}
          disabled={service_id === undefined}
          onPress={() =>
            service_id !== undefined && navigation.navigate('DropClient', { user_id, service_id })
          }
          style={styles.button}
        />
        <FormButton
          isOutlined
          label="Report"
          icon="warning-outline"
          color={PALETTE.red[600]}
          onPress={() => navigation.navigate('Complaint', { complaint_against: user_id })}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: SPACE.md },
  ring: {
    padding: SPACE.xs,
    borderWidth: 3,
    borderColor: PALETTE.blue[200],
    borderRadius: RADIUS.pill,
  },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: SPACE.md, width: '100%', maxWidth: 320 },
  button: { flex: 1 },
});
