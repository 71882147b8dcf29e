import {
  type ComponentRef,
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Keyboard,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { appearing } from './motion';
import { Backdrop, Overlay } from './Overlay';
import { Press } from './Press';
import { placeMenu, type Rect } from './placeMenu';
import { DefaultText } from './text';
import { COLORS, RADIUS, SHADOW, SPACE, TOUCH } from './theme';

export interface MenuProps {
  /** Draws what the menu hangs on, which calls `open` when pressed. */
  trigger: (menu: { open: () => void; isOpen: boolean }) => ReactNode;
  /** The options, usually `MenuOption`s. As a function they are told the size of the trigger. */
  children: ReactNode | ((trigger: Rect) => ReactNode);
  onOpen?: () => void;
  onClose?: () => void;
  /** Exactly as wide as the trigger, rather than as its content. */
  matchWidth?: boolean;
  maxHeight?: number | ((trigger: Rect) => number);
  /** The children scroll by themselves, as a list that opens at one of its rows does. */
  scrollsItself?: boolean;
  /** Of the layer that holds the options. */
  style?: StyleProp<ViewStyle>;
  /** Of the box round the trigger. */
  triggerStyle?: StyleProp<ViewStyle>;
}

const Choice = createContext<(action?: () => void) => void>((action) => action?.());

const PresentChoice = createContext<React.RefObject<ComponentRef<typeof View> | null> | undefined>(
  undefined,
);

/** For options of one's own: closes the menu around them, then runs the action. */
export const useMenuChoice = () => useContext(Choice);

/** A popup menu beside the element that opens it. Needs no host and works inside modals. */
export function Menu({ trigger, children, onOpen, onClose, triggerStyle, ...layer }: MenuProps) {
  const [isOpen, setOpen] = useState(false);
  const anchor = useRef<ComponentRef<typeof View>>(null);
  const chosen = useRef<() => void>(undefined);

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
    onOpen?.();
  };
  const close = (action?: () => void) => {
    chosen.current = action;
    setOpen(false);
    onClose?.();
  };
  // The choice waits until the menu is gone: an iPhone shows no modal while another one closes.
  useEffect(() => {
    if (isOpen) return;
    const action = chosen.current;
    chosen.current = undefined;
    action?.();
  }, [isOpen]);

  return (
    <View ref={anchor} collapsable={false} style={triggerStyle}>
      {trigger({ open, isOpen })}
      <Overlay visible={isOpen} onClose={() => close()}>
        <Backdrop onPress={() => close()} />
        <Choice.Provider value={close}>
          <Layer {...layer} anchor={anchor}>
            {children}
          </Layer>
        </Choice.Provider>
      </Overlay>
    </View>
  );
}

function Layer({
  anchor,
  children,
  matchWidth,
  maxHeight,
  scrollsItself,
  style,
}: Pick<MenuProps, 'children' | 'matchWidth' | 'maxHeight' | 'scrollsItself' | 'style'> & {
  anchor: React.RefObject<ComponentRef<typeof View> | null>;
}) {
  const [trigger, setTrigger] = useState<Rect>();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardState((state) => state.height);

  // The trigger moves when the phone turns and when the keyboard comes or goes.
  // biome-ignore lint/correctness/useExhaustiveDependencies: they are the reasons to measure again
  useLayoutEffect(() => {
    anchor.current?.measureInWindow((x, y, w, h) => setTrigger({ x, y, width: w, height: h }));
  }, [anchor, width, height, keyboard]);

  // The focus starts at the present choice.
  const present = useRef<ComponentRef<typeof View>>(null);
  const isShown = trigger !== undefined;
  useEffect(() => {
    if (isShown) present.current?.focus();
  }, [isShown]);

  if (!trigger) return null;
  const place = placeMenu(
    trigger,
    { width, height },
    { top, bottom, keyboard },
    { matchWidth, maxHeight: typeof maxHeight === 'function' ? maxHeight(trigger) : maxHeight },
  );
  const options = typeof children === 'function' ? children(trigger) : children;
  return (
    <Animated.View accessibilityRole="menu" style={[styles.layer, place, style, appearing]}>
      <PresentChoice.Provider value={present}>
        {scrollsItself ? options : <ScrollView>{options}</ScrollView>}
      </PresentChoice.Provider>
    </Animated.View>
  );
}

export interface MenuOptionProps {
  onSelect?: () => void;
  /** A text, or the option's own content. */
  children: ReactNode;
  disabled?: boolean;
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Closes the menu and runs `onSelect`. */
export function MenuOption({ onSelect, children, disabled, selected, style }: MenuOptionProps) {
  const choose = useMenuChoice();
  const present = useContext(PresentChoice);
  return (
    <Press
      isRow
      ref={selected ? present : undefined}
      accessibilityRole="menuitem"
      aria-selected={selected}
      disabled={disabled}
      onPress={() => choose(onSelect)}
      style={[styles.option, selected && styles.selected, style]}
    >
      {typeof children === 'string' ? (
        <DefaultText size={14} color={selected ? COLORS.blueDark : undefined}>
          {children}
        </DefaultText>
      ) : (
        children
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    minWidth: 140,
    overflow: 'hidden',
    borderRadius: RADIUS.sm,
    backgroundColor: 'white',
    ...SHADOW.raised,
  },
  option: {
    minHeight: TOUCH,
    justifyContent: 'center',
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
  },
  selected: { backgroundColor: `${COLORS.blueDark}19` },
});
