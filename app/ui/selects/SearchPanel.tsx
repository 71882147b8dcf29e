import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Backdrop, Overlay } from '../Overlay';
import { ToolButton } from '../ToolButton';
import { DefaultText } from '../text';
import { BACKDROP, COLORS, COLUMN, FILL, RADIUS, SPACE, TOUCH } from '../theme';

interface Props {
  visible: boolean;
  /** A tap beside the panel, or on the cross. */
  onClose: () => void;
  /** The back key, where it does more than a tap beside the panel. */
  onBack?: () => void;
  backdrop?: string;
  /** The panel's share of the screen's height. */
  height?: number;
  /** In place of its own room and corners. */
  style?: StyleProp<ViewStyle>;
  /** Stands free of the screen's edges, where others go on behind an iPhone's home bar. */
  floats?: boolean;
  children: ReactNode;
}

/** A white panel at the foot of the screen for a list and its search field. */
export const SearchPanel = ({ visible, onBack, ...sheet }: Props) => (
  <Overlay visible={visible} onClose={onBack ?? sheet.onClose}>
    <SearchSheet {...sheet} />
  </Overlay>
);

/** The same for a route that is a modal itself. */
export const SearchSheet = ({
  onClose,
  backdrop = BACKDROP,
  ...panel
}: Omit<Props, 'visible' | 'onBack'>) => (
  <View style={styles.fill}>
    {/* The cross tells a screen reader the same. */}
    <View aria-hidden style={FILL}>
      <Backdrop color={backdrop} onPress={onClose} />
    </View>
    <ToolButton label="Close" onPress={onClose} style={styles.cross}>
      <Feather name="x" size={22} color="white" />
    </ToolButton>
    <Panel {...panel} />
  </View>
);

/** How a panel shows the present choice among its rows. */
export const CHOSEN = { text: '#052974', background: '#e2fafe' };

/** In place of the list when the search leaves none of it. */
export const NothingFound = () => <DefaultText style={styles.empty}>No options found</DefaultText>;

/** Its own component, so that it reads the modal's safe area. */
function Panel({
  height = 0.7,
  style = styles.inside,
  floats = false,
  children,
}: Pick<Props, 'height' | 'style' | 'floats' | 'children'>) {
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardState((state) => state.height);
  const foot = Math.max(keyboard, bottom);
  const room = window.height - top - foot - TOUCH - 2 * SPACE.md;
  return (
    <View style={[COLUMN, { paddingBottom: foot }]}>
      <View style={[styles.panel, { height: Math.min(height * window.height, room) }, style]}>
        {children}
      </View>
      {!floats && <View style={[styles.beneath, { height: foot }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  cross: {
    marginBottom: SPACE.md,
    borderRadius: TOUCH / 2,
    backgroundColor: COLORS.textColorMid,
  },
  panel: { backgroundColor: 'white', overflow: 'hidden' },
  beneath: { ...FILL, top: undefined, backgroundColor: 'white' },
  inside: {
    gap: SPACE.md,
    padding: SPACE.lg,
    paddingBottom: 0,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
  },
  empty: { textAlign: 'center', paddingVertical: 40 },
});
