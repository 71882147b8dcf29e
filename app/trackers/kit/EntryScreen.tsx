import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView, KeyboardStickyView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomStrip, Screen } from '../../ui/Screen';
import { SPACE } from '../../ui/theme';
import { SubmitButton } from './buttons';
import { DefaultHeader } from './DefaultHeader';
import { lookOf } from './look';

interface SubmitProps {
  submitText?: string;
  onSubmit: () => void;
  isBusy: boolean;
  darkMode?: boolean;
}

interface Props extends SubmitProps {
  title: string;
  children: ReactNode;
}

const FOOT = 48 + 2 * SPACE.md;

/** A form of the trackers. A tap beside its fields closes the keyboard. */
export const EntryScreen = ({ title, children, ...submit }: Props) => (
  <Screen style={{ backgroundColor: lookOf(submit.darkMode).screen }}>
    <DefaultHeader title={title} darkMode={submit.darkMode} />
    <KeyboardAwareScrollView
      style={styles.fill}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      bottomOffset={FOOT + SPACE.lg}
    >
      {children}
    </KeyboardAwareScrollView>
    <Submit {...submit} />
  </Screen>
);

/** Stays in sight above the keyboard, since one for numbers has no key to send. */
function Submit({ submitText = 'Submit', onSubmit, isBusy, darkMode }: SubmitProps) {
  const { bottom } = useSafeAreaInsets();
  const strip = useContext(BottomStrip);
  return (
    <KeyboardStickyView offset={{ opened: bottom + strip }}>
      <View
        style={[
          styles.foot,
          { paddingBottom: SPACE.md + bottom, backgroundColor: lookOf(darkMode).screen },
        ]}
      >
        <SubmitButton text={submitText} isBusy={isBusy} handleChange={onSubmit} />
      </View>
    </KeyboardStickyView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: SPACE.lg, paddingTop: SPACE.sm, gap: SPACE.lg },
  foot: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.md },
});
