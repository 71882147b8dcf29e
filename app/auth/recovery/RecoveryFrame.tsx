import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { SHADOW, SPACE } from '../../ui/theme';
import { AuthContainer } from '../kit/AuthContainer';
import { AuthFooter } from '../kit/AuthFooter';
import { GREY } from '../kit/look';

/** What the three steps to a new password share. `doing` covers them while something runs. */
export const RecoveryFrame = ({ doing, children }: { doing?: string; children: ReactNode }) => (
  <AuthContainer loading={doing !== undefined} loadingText={doing}>
    <DefaultHeader bgColor="transparent" iconColor={GREY} style={styles.header} />
    <View style={styles.card}>{children}</View>
    <AuthFooter />
  </AuthContainer>
);

const styles = StyleSheet.create({
  // The chevron stands over the card's edge.
  header: { marginLeft: -14, marginBottom: SPACE.md },
  card: {
    gap: SPACE.lg,
    paddingVertical: SPACE.xl,
    paddingHorizontal: SPACE.lg,
    borderRadius: 20,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
});
