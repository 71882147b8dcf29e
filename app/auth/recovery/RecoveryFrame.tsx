/*
 * Lays out a recovery step: a header for going back, a white card with the headings and the step's
 * own content, and the footer below. All of it sits inside AuthContainer, so while `doing` is set
 * its overlay covers the header too. Any string counts as running, even an empty one; only
 * `undefined` uncovers the step.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { SHADOW, SPACE } from '../../ui/theme';
import { AuthContainer } from '../parts/AuthContainer';
import { AuthFooter } from '../parts/AuthFooter';
import { Headings } from '../parts/Headings';

interface Props {
  title: string;
  subtitle: string;
  /** What runs; it covers the step meanwhile. */
  doing?: string;
  children: ReactNode;
}

/** What the steps to a new password share. */
export const RecoveryFrame = ({ title, subtitle, doing, children }: Props) => (
  <AuthContainer loading={doing !== undefined} loadingText={doing}>
    <DefaultHeader style={styles.header} />
    <View style={styles.card}>
      <Headings title={title} subtitle={subtitle} />
      <View style={styles.step}>{children}</View>
    </View>
    <AuthFooter />
  </AuthContainer>
);

/**
 * `gap` separates the direct children of `step`. A fragment adds no view, so its children are
 * spaced one by one, while fields wrapped in a View count as one child.
 */
const styles = StyleSheet.create({
  // The chevron stands over the card's edge.
  header: { marginLeft: -14, marginBottom: SPACE.md },
  card: {
    paddingVertical: SPACE.xl,
    paddingHorizontal: SPACE.lg,
    borderRadius: 20,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  step: { gap: SPACE.lg },
});
