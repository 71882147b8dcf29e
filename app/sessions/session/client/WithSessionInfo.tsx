/*
 * Frames a client's view of a session: a title bar with its number, the people in it, its facts,
 * and beneath them whatever the caller passes as children. While the session is undefined, a
 * spinner takes the place of all but the title bar. Nothing is fetched here; the caller supplies
 * the session and passes it again when it changes.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../../ui/loaders';
import { Portrait } from '../../../ui/Portrait';
import { ScrollableScreen } from '../../../ui/Screen';
import { TitleBar } from '../../../ui/TitleBar';
import { DefaultText } from '../../../ui/text';
import { COLORS, RADIUS, SHADOW, SPACE } from '../../../ui/theme';
import type { Session } from '../../records';
import { timeOf } from '../parts';

interface Props {
  /** Nothing while it loads. */
  session: Session | undefined;
  /** How it stands. */
  children: ReactNode;
}

/**
 * The children are rendered only once there is a session, but the caller creates them earlier, so
 * it must guard its own use of the session. The title stays undefined until the number is known.
 */
export const WithSessionInfo = ({ session, children }: Props) => (
  <ScrollableScreen
    style={styles.screen}
    header={<TitleBar title={session && `#${session.id}`} size={19} />}
  >
    {session ? (
      <View style={styles.content}>
        <People session={session} />
        <Facts session={session} />
        {children}
      </View>
    ) : (
      <Spinner size={50} style={{ margin: 'auto' }} />
    )}
  </ScrollableScreen>
);

function People({ session: { user, provider } }: { session: Session }) {
  // `flatMap` drops whoever is missing, because an empty array adds nothing. With only an expert
  // named Ann there is one portrait and the line reads "Ann", without the " <> " that stands
  // between two names.
  const people = [user, provider].flatMap((person) => person ?? []);
  return (
    <>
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
    </>
  );
}

/**
 * A duration of 0 is left out like a missing one. The ternary yields null there; with `&&` the
 * bare 0 would land in a `View`, and React Native fails on text outside a text component.
 */
const Facts = ({ session }: { session: Session }) => (
  <View style={styles.card}>
    <Fact icon="clipboard" text={`Service : ${session.service?.service_name ?? ''}`} />
    <Fact isNext icon="calendar" text={`Time : ${timeOf(session)}`} />
    {/* Missing until the session has ended. */}
    {session.duration ? (
      <Fact isNext icon="clock" text={`Duration : ${session.duration} minutes`} />
    ) : null}
  </View>
);

interface FactProps {
  icon: ComponentProps<typeof Feather>['name'];
  text: string;
  /** Stands beneath another one. */
  isNext?: boolean;
}
/**
 * The hairline is drawn on top of a fact that follows another, so the first has none and leaving
 * out the last leaves no stray line.
 */
const Fact = ({ icon, text, isNext }: FactProps) => (
  <View style={[styles.fact, isNext && styles.line]}>
    <View style={styles.square}>
      <Feather name={icon} size={18} color="white" />
    </View>
    <DefaultText size={14} style={styles.text}>
      {text}
    </DefaultText>
  </View>
);

/**
 * The ring's radius of 50 exceeds half of a 90 portrait plus two borders of 2, which is 47, so the
 * ring is a full circle.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  content: { gap: SPACE.lg, padding: SPACE.lg, paddingTop: 0 },
  pictures: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.md },
  ring: { borderWidth: 2, borderRadius: 50, borderColor: COLORS.blueDark },
  names: { textAlign: 'center' },
  card: { borderRadius: RADIUS.lg, backgroundColor: 'white', ...SHADOW.card },
  fact: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.md },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: COLORS.textColorLight },
  square: { padding: SPACE.sm, borderRadius: RADIUS.md, backgroundColor: COLORS.blueDark },
  text: { flex: 1 },
});
