import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../../core/config/constants/colors';
import { Press } from '../../../ui/Press';
import { ScrollableScreen } from '../../../ui/Screen';
import { ToolButton } from '../../../ui/ToolButton';
import { DefaultText, H2, H3 } from '../../../ui/text';
import { SPACE, TOUCH } from '../../../ui/theme';
import { useGoBack } from '../../../ui/useGoBack';
import type { Session } from '../../records';
import { timeOf } from '../parts';

/** Which session it is, with whom and when; the children say how it stands. */
export function WithSessionInfo({ session, children }: { session: Session; children: ReactNode }) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const { id, user, service_id } = session;
  return (
    <ScrollableScreen
      style={styles.screen}
      header={
        <ToolButton label="Close" onPress={goBack} style={styles.close}>
          <Feather name="x" size={24} color="black" />
        </ToolButton>
      }
    >
      <View style={styles.content}>
        <H2 poppins color={PALETTE.gray[500]} accessibilityRole="header">{`#${id}`}</H2>
        {user && (
          <View style={styles.with}>
            <H3>With</H3>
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
        {children}
      </View>
    </ScrollableScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  close: { width: 48, height: 48 },
  content: { gap: SPACE.md, padding: SPACE.lg, paddingTop: 0 },
  with: { flexDirection: 'row', alignItems: 'baseline', gap: SPACE.sm, marginVertical: -SPACE.md },
  client: { flexShrink: 1, minHeight: TOUCH, justifyContent: 'center' },
  time: { marginBottom: SPACE.sm },
});
