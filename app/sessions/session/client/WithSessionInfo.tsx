import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps, ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { COLORS } from '../../../core/config/constants/colors';
import { DefaultHeader } from '../../../ui/DefaultHeader';
import { Portrait } from '../../../ui/Portrait';
import { ScrollableScreen } from '../../../ui/Screen';
import { DefaultText, H2 } from '../../../ui/text';
import { RADIUS, SHADOW, SPACE } from '../../../ui/theme';
import type { Session } from '../../records';
import { timeOf } from '../parts';

/** Who met whom, when and about what; the children say how the session stands. */
export function WithSessionInfo({ session, children }: { session: Session; children: ReactNode }) {
  const { id, user, provider, service, duration } = session;
  const people = [user, provider].flatMap((person) => person ?? []);
  return (
    <ScrollableScreen
      style={styles.screen}
      header={
        <DefaultHeader bgColor="transparent" iconColor="black">
          <H2 poppins accessibilityRole="header">{`#${id}`}</H2>
        </DefaultHeader>
      }
    >
      <StatusBar barStyle="dark-content" />
      <View style={styles.content}>
        <View style={styles.pictures}>
          {people.map((person) => (
            <View key={person.id} style={styles.ring}>
              <Portrait uri={person.img} size={90} />
            </View>
          ))}
        </View>
        <DefaultText size={18} style={styles.names}>
          {people.map(({ name }) => name).join(' <> ')}
        </DefaultText>
        <View style={styles.card}>
          <Fact icon="clipboard" text={`Service : ${service?.service_name ?? ''}`} />
          <View style={styles.divider} />
          <Fact icon="calendar" text={`Time : ${timeOf(session)}`} />
          <View style={styles.divider} />
          <Fact icon="clock" text={`Duration : ${duration ?? 0} minutes`} />
        </View>
        {children}
      </View>
    </ScrollableScreen>
  );
}

const Fact = ({ icon, text }: { icon: ComponentProps<typeof Feather>['name']; text: string }) => (
  <View style={styles.fact}>
    <View style={styles.square}>
      <Feather name={icon} size={18} color="white" />
    </View>
    <DefaultText size={14} style={styles.text}>
      {text}
    </DefaultText>
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  content: { gap: SPACE.lg, padding: SPACE.lg, paddingTop: 0 },
  pictures: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.md },
  ring: { borderWidth: 2, borderRadius: 50, borderColor: COLORS.blueDark },
  names: { textAlign: 'center' },
  card: { borderRadius: RADIUS.lg, backgroundColor: 'white', ...SHADOW.card },
  fact: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.md },
  square: { padding: SPACE.sm, borderRadius: RADIUS.md, backgroundColor: COLORS.blueDark },
  text: { flex: 1 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: COLORS.textColorLight },
});
