/*
 * Building blocks for cards of settings and the headings over them. `CardHead` sets an optional
 * sign, two lines of text and whatever is given as children in one row, and `Setting` wraps that
 * row in a `Toggle` to make it a switch. None of them holds state: the switch shows the `value` it
 * is given and reports a change through `onChange`.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toggle } from '../ui/Toggle';
import { BoldText, DefaultText, Small } from '../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../ui/theme';

/**
 * Taken from Feather's own props, so a name that the icon set lacks fails at type checking.
 */
export type IconName = ComponentProps<typeof Feather>['name'];

interface HeadProps {
  title: string;
  subtitle: string;
  /** What can be done with it, at the right. */
  children?: ReactNode;
}

/** Above the cards of one tab. */
export const TabHead = ({ title, subtitle, children }: HeadProps) => (
  <View style={styles.head}>
    <View style={styles.texts}>
      <BoldText size={17} accessibilityRole="header">
        {title}
      </BoldText>
      <Small poppins color={PALETTE.gray[600]}>
        {subtitle}
      </Small>
    </View>
    {children}
  </View>
);

/** A small heading above some rows of a card. */
export const RowsTitle = ({ text }: { text: string }) => (
  <BoldText size={12} color={PALETTE.gray[500]} accessibilityRole="header" style={styles.rowsTitle}>
    {text}
  </BoldText>
);

interface CardHeadProps extends HeadProps {
  icon?: IconName;
  /**
   * Has to be a hex colour of six digits, because the sign's background appends two more for
   * opacity: #0f67fe becomes #0f67fe14, and 14 in hex is 20 of 255, about 8%. A name such as "red"
   * would turn into "red14", which is no colour.
   */
  color?: string;
}

export const CardHead = ({
  icon,
  color = COLORS.blueDark,
  title,
  subtitle,
  children,
}: CardHeadProps) => (
  <View style={styles.head}>
    {icon && (
      <View style={[styles.sign, { backgroundColor: `${color}14` }]}>
        <Feather name={icon} size={18} color={color} />
      </View>
    )}
    <View style={styles.texts}>
      <BoldText size={14}>{title}</BoldText>
      <Small poppins color={PALETTE.gray[600]}>
        {subtitle}
      </Small>
    </View>
    {children}
  </View>
);

/**
 * The title doubles as the switch's label. Children given to a setting are not shown, since the
 * place at the right is taken by the "On" or "Off" text.
 */
interface SettingProps extends CardHeadProps {
  value: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
  /** Says "On" or "Off" beside the switch. */
  isNamed?: boolean;
}

/** A card's head with a switch. */
export const Setting = ({ value, onChange, disabled, isNamed, ...head }: SettingProps) => (
  <Toggle label={head.title} value={value} disabled={disabled} onChange={onChange}>
    <CardHead {...head}>
      {isNamed && (
        <DefaultText size={13} color={PALETTE.gray[600]}>
          {value ? 'On' : 'Off'}
        </DefaultText>
      )}
    </CardHead>
  </Toggle>
);

/**
 * The texts take the width that is left, which pushes the children to the right edge. The sign's
 * radius is half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  head: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1 },
  rowsTitle: { letterSpacing: 0.6 },
  sign: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
