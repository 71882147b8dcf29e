/*
 * Plays the confetti on opening, and again at each press. The button is off while it falls, and
 * the end callback turns it on again by hiding the confetti.
 */
import { useState } from 'react';
import { Confetti } from './Confetti';
import { FormButton } from './FormButton';
import { Screen } from './Screen';
import { SPACE } from './theme';

export function ConfettiKit() {
  const [isVisible, setVisible] = useState(true);
  return (
    <Screen style={{ justifyContent: 'center', padding: SPACE.xl }}>
      <FormButton
        label="Celebrate"
        isBusy={false}
        disabled={isVisible}
        onPress={() => setVisible(true)}
      />
      <Confetti isVisible={isVisible} onEnd={() => setVisible(false)} />
    </Screen>
  );
}
