/*
 * Frames the screen of one session: a close button on top, then the session's number, client and
 * time, and below them whatever the caller passes as children. While there is no session, a
 * spinner takes the place of all but the header.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Spinner } from '../../../ui/loaders';
import { Press } from '../../../ui/Press';
import { ScrollableScreen } from '../../../ui/Screen';
import { DefaultText, H2, H3 } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';
import { CloseCross } from '../../CloseCross';
import type { Session } from '../../records';
import { timeOf } from '../parts';

interface Props {
  /** Nothing while it loads. */
  session: Session | undefined;
  /** How it stands. */
  children: ReactNode;
}

/**
 * The children are left out along with the facts while session is undefined, so callers needn't
 * draw a loading state.
 */
export const WithSessionInfo = ({ session, children }: Props) => (
  <ScrollableScreen header={<CloseCross />}>
    <StatusBar barStyle="dark-content" />
    {session ? (
      <View style={styles.content}>
        <Facts session={session} />
        {children}
      </View>
    ) : (
      <Spinner size={50} style={{ margin: 'auto' }} />
    )}
  </ScrollableScreen>
);

/** Which session it is, with whom and when. */
function Facts({ session }: { session: Session }) {
  const navigation = useNavigation();
  // The client's page is opened with the service as well as the user. Without a user the whole
  // "With" row is dropped, while number and time remain.
  const { id, user, service_id } = session;
  return (
    <>
      <H2 poppins color={PALETTE.gray[500]} accessibilityRole="header">{`#${id}`}</H2>
      {user && (
        <View style={styles.with}>
          <H3 poppins>With</H3>
          <Press
            onPress={() => navigation.navigate('UserDetails', { user_id: user.id, service_id })}
            style={styles.client}
          >
            <H2 poppins color={COLORS.blueDark}>
              {user.name}
            </H2>
          </Press>
        </View>
      )}
      <DefaultText size={14} color={PALETTE.gray[600]} style={styles.time}>
        {timeOf(session)}
      </DefaultText>
    </>
  );
}

/**
 * The negative margin of with cancels the gap of content above and below that row (md - md = 0).
 * The name's minimum touch height already makes the row taller than its text, and the gap would
 * come on top of that.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.md, padding: SPACE.lg, paddingTop: 0 },
  with: { flexDirection: 'row', alignItems: 'baseline', gap: SPACE.sm, marginVertical: -SPACE.md },
  client: { flexShrink: 1, minHeight: TOUCH, justifyContent: 'center' },
  time: { marginBottom: SPACE.sm },
});
