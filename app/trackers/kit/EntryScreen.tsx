/*
 * Lays out an entry form between a header with the way back and a foot with the submit button. The
 * fields scroll, while the button sits outside the scroll view. `isBusy` reaches both: the fields
 * through the style of `useStill`, the button directly.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { FormButton } from '../../ui/FormButton';
import { FOOT, KeyboardFoot } from '../../ui/KeyboardFoot';
import { Screen } from '../../ui/Screen';
import { SPACE } from '../../ui/theme';
import { useStill } from '../../ui/useStill';
import { lookOf } from './look';
import { TrackerHeader } from './TrackerHeader';

interface Props {
  title: string;
  submitText?: string;
  onSubmit: () => void;
  isBusy: boolean;
  darkMode?: boolean;
  children: ReactNode;
}

/**
 * A form of the trackers. A tap beside its fields closes the keyboard; one for numbers has no key to
 * send, so the button stays in sight above it.
 */
export function EntryScreen({
  title,
  submitText = 'Submit',
  onSubmit,
  isBusy,
  darkMode,
  children,
}: Props) {
  // Given to the screen and to the foot alike, so that the foot does not stand out as a strip of
  // another colour.
  const backgroundColor = lookOf(darkMode).screen;
  // Goes on the scrolled content alone; the header with its way back is not touched by it.
  const still = useStill(isBusy);
  // The scroll view's offset is the foot's height plus a gap, because a focused field that merely
  // cleared the keyboard would still lie behind the button.
  return (
    <Screen style={{ backgroundColor }}>
      <TrackerHeader title={title} darkMode={darkMode} />
      <KeyboardAwareScrollView
        style={styles.fill}
        contentContainerStyle={[styles.content, still]}
        keyboardShouldPersistTaps="handled"
        bottomOffset={FOOT + SPACE.lg}
      >
        {children}
      </KeyboardAwareScrollView>
      <KeyboardFoot style={{ backgroundColor }}>
        <FormButton label={submitText} isOnDark={darkMode} isBusy={isBusy} onPress={onSubmit} />
      </KeyboardFoot>
    </Screen>
  );
}

/**
 * `fill` gives the scroll view the height that header and foot leave over, which keeps the foot at
 * the bottom even when the form is short.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: SPACE.lg, paddingTop: SPACE.sm, gap: SPACE.lg },
});
