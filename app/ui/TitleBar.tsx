import type { ComponentProps, ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { DefaultHeader, type DefaultHeaderProps } from './DefaultHeader';
import { BoldText } from './text';
import { SPACE } from './theme';

export interface TitleBarProps extends Pick<DefaultHeaderProps, 'handleGoBack'> {
  /** A text, or what stands in its place. */
  title: ReactNode;
  size?: number;
  /** At the end of the bar: what can be done with the screen as a whole. */
  children?: ReactNode;
}

/** A title in a bar: where it takes two lines, they stand close, and clear of the bar's edges. */
export const BarTitle = ({ size = 20, style, ...text }: ComponentProps<typeof BoldText>) => (
  <BoldText
    {...text}
    size={size}
    accessibilityRole="header"
    style={[styles.title, { lineHeight: 1.25 * size }, style]}
  />
);

/** The bar of most screens: the way back, and the title in black. */
export const TitleBar = ({ title, size = 20, handleGoBack, children }: TitleBarProps) => (
  <>
    <StatusBar barStyle="dark-content" />
    <DefaultHeader handleGoBack={handleGoBack} childStyle={styles.bar}>
      {typeof title === 'string' ? (
        // Alone it may take several lines.
        <BarTitle size={size} numberOfLines={children ? 2 : undefined}>
          {title}
        </BarTitle>
      ) : (
        title
      )}
      {children}
    </DefaultHeader>
  </>
);

const styles = StyleSheet.create({
  // It ends where the cards beneath it end.
  bar: { gap: SPACE.md, paddingRight: SPACE.lg },
  title: { flex: 1, paddingVertical: SPACE.sm },
});
