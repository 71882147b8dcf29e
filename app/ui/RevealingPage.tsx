import {
  type ComponentProps,
  type ComponentRef,
  createContext,
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useRef,
} from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';
import { FIELD, useKeptFree } from './keptFree';
import { SPACE } from './theme';

type Part = ComponentRef<typeof View>;

const Reveal = createContext<(part: Part, room?: number) => void>(() => {});

const measure = (part: Part | null) =>
  new Promise<{ top: number; bottom: number }>((resolve) => {
    part?.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height }));
  });

/** A page that scrolls with the keyboard, and to what appears as `Revealed`. */
export function RevealingPage({
  children,
  scrollRef,
  ...props
}: ComponentProps<typeof KeyboardAwareScrollView> & {
  scrollRef?: RefObject<KeyboardAwareScrollViewRef | null>;
}) {
  const ownRef = useRef<KeyboardAwareScrollViewRef>(null);
  const area = scrollRef ?? ownRef;
  const frame = useRef<Part>(null);
  const start = useRef<Part>(null);
  // Without room beneath it, only what lies above the page's edge is brought down.
  const reveal = async (part: Part, room = Number.NEGATIVE_INFINITY) => {
    const seen = await measure(frame.current);
    const content = await measure(start.current);
    const own = await measure(part);
    // Of what is higher than the page, the beginning matters more.
    const beneath = Math.min(own.bottom + room - seen.bottom, own.top - seen.top);
    const above = Math.min(0, own.top - SPACE.lg - seen.top);
    const way = beneath > 0 ? beneath : above;
    if (way !== 0) area.current?.scrollTo({ y: Math.max(0, seen.top - content.top + way) });
  };
  return (
    <View ref={frame} collapsable={false} style={styles.frame}>
      <KeyboardAwareScrollView ref={area} {...props}>
        <View ref={start} collapsable={false} style={styles.start} />
        <Reveal.Provider value={reveal}>{children}</Reveal.Provider>
      </KeyboardAwareScrollView>
    </View>
  );
}

/** Brings a part of the page into sight whenever `turn` changes to something, and keeps messages off it. */
export function useReveal(turn: unknown) {
  const reveal = useContext(Reveal);
  const own = useKeptFree(Boolean(turn));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page's way to do it is new at each drawing
  useEffect(() => {
    // A message stands beneath it that says what is wrong.
    if (turn && own.current) reveal(own.current, 88);
  }, [turn]);
  return own;
}

/**
 * The `ref` of the box round a text field and its label: while somebody types there, no message covers
 * it, and at each refusal the field takes the focus.
 */
export function useFieldBox(
  input: RefObject<TextInputInstance | null>,
  isFocused: boolean,
  wrong?: number,
) {
  const reveal = useContext(Reveal);
  const own = useKeptFree(isFocused, FIELD);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page's way to do it is new at each drawing
  useEffect(() => {
    if (!wrong) return;
    input.current?.focus();
    // The page follows the keyboard to the field alone, whose label may lie above its edge.
    if (own.current) reveal(own.current);
  }, [wrong]);
  return own;
}

/** For what a press brings up: on a small phone its end, with the button, would lie below the edge. */
export function Revealed({
  children,
  style,
}: {
  children: ReactNode;
  style?: ComponentProps<typeof View>['style'];
}) {
  const reveal = useContext(Reveal);
  const own = useRef<Part>(null);
  const isSeen = useRef(false);
  return (
    <View
      ref={own}
      collapsable={false}
      onLayout={() => {
        if (!isSeen.current && own.current) reveal(own.current, SPACE.lg);
        isSeen.current = true;
      }}
      style={style}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  start: { position: 'absolute', top: 0 },
});
