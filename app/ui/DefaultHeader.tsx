import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Pressable } from 'react-native';
import { HeaderBar, type HeaderProps } from './HeaderBar';
import { touchSlop } from './theme';
import { useGoBack } from './useGoBack';

export interface DefaultHeaderProps extends HeaderProps {
  /** Takes the place of going back. */
  handleGoBack?: () => void;
  iconSize?: number;
}

/** The bar with the large chevron, at the top of most screens. */
export function DefaultHeader({
  iconColor = 'black',
  iconSize = 45,
  handleGoBack,
  ...bar
}: DefaultHeaderProps) {
  const goBack = useGoBack();
  return (
    <HeaderBar
      {...bar}
      back={
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Back"
          hitSlop={touchSlop(iconSize)}
          // The handler is not given the press event: callers pass functions with inputs of their own.
          onPress={() => (handleGoBack ?? goBack)()}
          // The first time the sign may come later than the bar.
          style={{ minWidth: iconSize, minHeight: iconSize }}
        >
          <MaterialIcons name="keyboard-arrow-left" size={iconSize} color={iconColor} />
        </Pressable>
      }
    />
  );
}
