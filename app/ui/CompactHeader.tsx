/*
 * Puts a back arrow into the shared header bar and hands the other header props on to it. A press
 * runs the caller's handler, or else the default way back.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';
import { HeaderBar, type HeaderProps } from './HeaderBar';
import { ToolButton } from './ToolButton';
import { useGoBack } from './useGoBack';

interface Props extends HeaderProps {
  /** Takes the place of going back. */
  handleGoBack?: () => void;
}

/** The low bar with the back arrow. */
export function CompactHeader({ iconColor = 'black', handleGoBack, ...bar }: Props) {
  // Called even where a handler is given, since hooks must run on every render.
  const goBack = useGoBack();
  return (
    <HeaderBar
      {...bar}
      back={
        <ToolButton label="Back" isFree onPress={handleGoBack ?? goBack} style={styles.back}>
          <Ionicons name="arrow-back-sharp" size={24} color={iconColor} />
        </ToolButton>
      }
    />
  );
}

const styles = StyleSheet.create({
  back: { width: 48 },
});
