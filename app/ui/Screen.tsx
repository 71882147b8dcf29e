import { createContext, type ReactNode, type RefObject, useMemo } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import {
  type EdgeInsets,
  SafeAreaInsetsContext,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { OwnLayers, useIsCovered } from './layers';
import { RevealingPage } from './RevealingPage';
import { COLUMN } from './theme';

/**
 * Height of the strip that the screen leaves free under its content, behind the phone's own buttons.
 * A bar at the foot paints it in its colour.
 */
export const BottomStrip = createContext(0);

/** The colour that a screen, or a page in it, lies on. What stays at its foot takes it, too. */
export const Ground = createContext('white');

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** Keeps its content clear of the status bar and the notch. White, unless its `style` has another colour. */
export function Screen({ children, style: given, ...rest }: ViewProps) {
  const style = [styles.white, given];
  const insets = useSafeAreaInsets();
  const beneath = useMemo(() => ({ ...none, bottom: insets.bottom }), [insets.bottom]);
  if (Platform.OS !== 'ios') {
    return (
      <SafeFrame {...rest} contentStyle={style}>
        {children}
      </SafeFrame>
    );
  }
  const { top, right, left } = insets;
  // Upright there is nothing to avoid, and the content may have a distance of its own.
  const aside = (right > 0 || left > 0) && { paddingRight: right, paddingLeft: left };
  return (
    <View {...rest} style={[styles.fill, { paddingTop: top }, aside, style]}>
      <SafeAreaInsetsContext.Provider value={beneath}>
        <Ground.Provider value={groundOf(style)}>{children}</Ground.Provider>
      </SafeAreaInsetsContext.Provider>
    </View>
  );
}

const groundOf = (style: ViewProps['style']): string =>
  String(StyleSheet.flatten(style)?.backgroundColor ?? 'white');

/** Ends what stays at the foot of a `Screen`: an iPhone's home bar lies over the last of it. */
export function HomeBarGap() {
  const { bottom } = useSafeAreaInsets();
  return bottom > 0 ? <View style={{ height: bottom }} /> : null;
}

/** `header` and `footer` stay in place while the children scroll between them. */
export function ScrollableScreen({
  children,
  style,
  header,
  footer,
  scrollRef,
  ...rest
}: ViewProps & {
  header?: ReactNode;
  footer?: ReactNode;
  scrollRef?: RefObject<KeyboardAwareScrollViewRef | null>;
}) {
  return (
    <SafeFrame {...rest} contentStyle={[styles.white, style]}>
      {header}
      <RevealingPage
        scrollRef={scrollRef}
        style={styles.fill}
        contentContainerStyle={styles.column}
        // The field stays clear of a snackbar, which stands on the keyboard.
        bottomOffset={72}
      >
        {children}
      </RevealingPage>
      {footer}
    </SafeFrame>
  );
}

function SafeFrame({
  children,
  contentStyle,
  ...rest
}: ViewProps & { contentStyle: ViewProps['style'] }) {
  const { top, right, bottom, left } = useSafeAreaInsets();
  const { height } = useSafeAreaFrame();
  const isCovered = useIsCovered();
  // The colour of the content goes on behind the status bar.
  const backgroundColor = groundOf(contentStyle);
  return (
    <View
      {...rest}
      style={[
        styles.frame,
        { backgroundColor, paddingTop: top, paddingRight: right, paddingLeft: left },
      ]}
    >
      <View aria-hidden={isCovered} style={[styles.clip, { paddingBottom: bottom }]}>
        <View style={[styles.fill, { height: height - top }, contentStyle]}>
          {/* What is kept clear here must not be kept clear a second time further in. */}
          <SafeAreaInsetsContext.Provider value={none}>
            <BottomStrip.Provider value={bottom}>
              <Ground.Provider value={backgroundColor}>
                <OwnLayers>{children}</OwnLayers>
              </Ground.Provider>
            </BottomStrip.Provider>
          </SafeAreaInsetsContext.Provider>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  white: { backgroundColor: 'white' },
  column: { flexGrow: 1, ...COLUMN },
  // Only the content takes touches, if it wants them.
  frame: { flex: 1, pointerEvents: 'box-none' },
  clip: { flex: 1, overflow: 'hidden', pointerEvents: 'box-none' },
});
