/*
 * Draws the top of a client's page: portrait, name, number, and two quiet buttons that lead to
 * other screens. Nothing is dropped or reported here; the buttons only navigate and pass on the
 * ids. Dropping needs the service as well as the client, so that button is disabled while no
 * service is known.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Portrait } from '../../../ui/Portrait';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { ClientProfile } from './api';

interface Props {
  /**
   * `service_id` is compared with `undefined` and not tested for truth, so a service with the id 0
   * can still be dropped from.
   */
  client: { user_id: number; service_id?: number };
  name: string;
  /**
   * May be absent. The name comes separately and is shown all the same, while the number is then a
   * bare "#".
   */
  user?: ClientProfile['user'];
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
          {`#${user?.id ?? ''}`}
        </DefaultText>
      </View>
      <View style={styles.ways}>
        <Way
          label="Drop"
          icon="people-outline"
          disabled={service_id === undefined}
          onPress={() =>
            service_id !== undefined && navigation.navigate('DropClient', { user_id, service_id })
          }
        />
        <Way
          label="Report"
          icon="warning-outline"
          onPress={() => navigation.navigate('Complaint', { complaint_against: user_id })}
        />
      </View>
    </View>
  );
}

interface WayProps {
  /**
   * Both the visible text and what a screen reader says.
   */
  label: string;
  icon: ComponentProps<typeof Ionicons>['name'];
  /**
   * Reaches `Press` together with `onPress` through the rest of the props, so a prop added here
   * goes there too unless it is taken out first.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** Seldom taken, and easily regretted: it must not catch the eye. */
const Way = ({ label, icon, ...press }: WayProps) => (
  <Press {...press} accessibilityLabel={label} style={styles.way}>
    <Ionicons name={icon} size={16} color={PALETTE.gray[500]} />
    <DefaultText size={14} color={PALETTE.gray[500]}>
      {label}
    </DefaultText>
  </Press>
);

/**
 * The text and icon of a `way` are small, so `minHeight` keeps the area to press at the size of
 * `TOUCH`.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: SPACE.md },
  ring: {
    padding: SPACE.xs,
    borderWidth: 3,
    borderColor: PALETTE.blue[200],
    borderRadius: RADIUS.pill,
  },
  text: { textAlign: 'center' },
  ways: { flexDirection: 'row', gap: SPACE.xl },
  way: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
});
