import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Card as LightCard } from '../../ui/Card';
import { lookOf } from './look';

interface Props {
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One of the rounded boxes of which a tracker's screen is made. */
export const Card = ({ darkMode, style, children }: Props) => (
  <LightCard style={[{ backgroundColor: lookOf(darkMode).card }, style]}>{children}</LightCard>
);
