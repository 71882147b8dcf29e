/*
 * Lays out the bar over a room: a way back with the avatar, a title that may be pressed, and
 * whatever actions the caller hands in. It knows nothing of the room itself; picture, online mark
 * and title come as props, which lets a waiting screen use it with a skeleton for the name.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '../../ui/Press';
import { ToolButton } from '../../ui/ToolButton';
import { COLORS, COLUMN, PALETTE, SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';
import { Avatar } from '../Avatar';

interface Props {
  picture?: string;
  /**
   * Takes its type from `Avatar`, to which it is passed unchanged, so the two cannot drift apart.
   */
  of?: ComponentProps<typeof Avatar>['of'];
  isOnline?: boolean;
  /** The name, with what stands under it. */
  children: ReactNode;
  /** A press on the name. */
  onTitle?: () => void;
  /** `HeaderButton`s and menus at the right end. */
  actions?: ReactNode;
}

/** The white bar over a room; arrow and picture together lead back. */
export function RoomHeader({ picture, of, isOnline, children, onTitle, actions }: Props) {
  // The way back is settled here, so callers pass no handler for it.
  const goBack = useGoBack();
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <Press accessibilityLabel="Back" isFree onPress={goBack} style={styles.back}>
          <Ionicons name="arrow-back" size={22} color="black" />
          <Avatar uri={picture} of={of} isOnline={isOnline} />
        </Press>
        <Press onPress={onTitle} style={styles.title}>
          {children}
        </Press>
        {actions}
      </View>
    </View>
  );
}

interface ButtonProps {
  icon: keyof typeof Ionicons.glyphMap;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}
/**
 * `label` and `onPress` travel on in `button`. `disabled` is taken out because it is needed twice,
 * to stop the press and to choose the paler colour.
 */
export const HeaderButton = ({ icon, disabled = false, ...button }: ButtonProps) => (
  <ToolButton {...button} disabled={disabled}>
    <Ionicons name={icon} size={22} color={disabled ? COLORS.textColorLight : COLORS.blueLight} />
  </ToolButton>
);

/**
 * `row` grows to the minimum height of `bar`, and `back` and `title` stretch within it, so that
 * presses count over the full height and not just on the letters.
 */
const styles = StyleSheet.create({
  bar: {
    // Large letters need more.
    minHeight: 58,
    backgroundColor: 'white',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: PALETTE.gray[200],
  },
  row: {
    ...COLUMN,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: SPACE.xs,
  },
  back: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
  },
  title: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingVertical: SPACE.xs,
  },
});
