import Ionicons from '@expo/vector-icons/Ionicons';
import type { StyleProp, ViewStyle } from 'react-native';
import { ToolButton } from '../../ui/ToolButton';
import { PALETTE } from '../../ui/theme';
import { useIsLiking } from './useLike';

interface Props {
  media: { id: number; title: string; is_liked: boolean };
  /** Called with what the user wants. */
  onLike: (is_liked: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** Red on what the user likes. It is faint while the server has not answered. */
export function Heart({ media: { id, title, is_liked }, onLike, style }: Props) {
  const isBusy = useIsLiking(id);
  return (
    <ToolButton
      label={`Like ${title}`}
      accessibilityRole="checkbox"
      aria-checked={Boolean(is_liked)}
      isBusy={isBusy}
      onPress={() => onLike(!is_liked)}
      style={style}
    >
      <Ionicons
        name={is_liked ? 'heart' : 'heart-outline'}
        size={24}
        color={is_liked ? PALETTE.red[500] : 'white'}
      />
    </ToolButton>
  );
}
