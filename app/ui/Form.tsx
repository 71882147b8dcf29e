import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { FormButton } from './FormButton';
import { FOOT, KeyboardFoot } from './KeyboardFoot';
import { RevealingPage } from './RevealingPage';
import { COLUMN, SPACE } from './theme';
import { useStill } from './useStill';

interface Props {
  /** What sends the form. While it is busy, the fields take nothing. */
  submit: Omit<ComponentProps<typeof FormButton>, 'style'>;
  /** Stands over the button, in sight like it. */
  note?: ReactNode;
  /** Of what holds the fields. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A form over the button that sends it. A tap beside the fields closes the keyboard; one for numbers has
 * no key to send, so the button stays in sight above it.
 */
export function Form({ submit, note, style, children }: Props) {
  const still = useStill(submit.isBusy === true);
  return (
    <>
      <RevealingPage
        bottomOffset={FOOT + SPACE.lg}
        contentContainerStyle={[styles.content, style, still]}
      >
        {children}
      </RevealingPage>
      <KeyboardFoot>
        {note}
        <FormButton {...submit} />
      </KeyboardFoot>
    </>
  );
}

const styles = StyleSheet.create({ content: { ...COLUMN, gap: SPACE.lg, padding: SPACE.lg } });
