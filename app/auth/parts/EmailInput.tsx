/*
 * Presets an AuthField for e-mail addresses; the caller's props are spread last and win.
 */
import { AuthField, type AuthFieldProps } from './AuthField';

export const EmailInput = (field: AuthFieldProps) => (
  <AuthField
    keyboardType="email-address"
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="email"
    {...field}
  />
);
