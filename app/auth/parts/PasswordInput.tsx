/*
 * Wraps AuthField with a button at the right end of its frame that switches between hidden and
 * readable text. `autoComplete` stands before the caller's props and can be replaced, as for a new
 * password, while `secureTextEntry` stands after them and follows the button alone.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ToolButton } from '../../ui/ToolButton';
import { PALETTE } from '../../ui/theme';
import { AuthField, type AuthFieldProps } from './AuthField';

/** Hides what is typed until the eye is pressed. */
export function PasswordInput({
  placeholder = 'Password',
  ...field
}: Omit<AuthFieldProps, 'children'>) {
  // Local to each field, so two password fields on one screen are revealed separately.
  const [isVisible, setVisible] = useState(false);
  return (
    <AuthField
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="current-password"
      {...field}
      placeholder={placeholder}
      secureTextEntry={!isVisible}
    >
      <ToolButton
        label={isVisible ? 'Hide password' : 'Show password'}
        onPress={() => setVisible(!isVisible)}
      >
        <Ionicons
          name={isVisible ? 'eye-outline' : 'eye-off-outline'}
          size={24}
          color={PALETTE.gray[600]}
        />
      </ToolButton>
    </AuthField>
  );
}
