/*
 * Builds a password field on `AuthField`, with an eye button as its child at the right end of the
 * frame. The button flips one state, from which the masking, the icon and the spoken label all
 * follow.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { TOUCH } from '../../ui/theme';
import { AuthField, type AuthFieldProps } from './AuthField';
import { GREY } from './look';

/** Hides what is typed until the eye is pressed. */
export function PasswordInput({
  placeholder = 'Password',
  ...field
}: Omit<AuthFieldProps, 'children'>) {
  const [isVisible, setVisible] = useState(false);
  // The caller's props are spread after the defaults, so `autoComplete` can be replaced, but not
  // `secureTextEntry`, which is set last.
  return (
    <AuthField
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="current-password"
      {...field}
      placeholder={placeholder}
      secureTextEntry={!isVisible}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={isVisible ? 'Hide password' : 'Show password'}
        onPress={() => setVisible(!isVisible)}
        style={styles.eye}
      >
        <Ionicons name={isVisible ? 'eye-outline' : 'eye-off-outline'} size={24} color={GREY} />
      </Pressable>
    </AuthField>
  );
}

const styles = StyleSheet.create({
  eye: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
