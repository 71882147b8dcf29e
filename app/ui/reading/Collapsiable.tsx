import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Fold } from '../Fold';

interface Props {
  /** What is always on show, and what a press on it unfolds. */
  children?: [head: ReactNode, body: ReactNode];
  style?: StyleProp<ViewStyle>;
  /** The body's. */
  style2?: StyleProp<ViewStyle>;
  open?: boolean;
}

/** A framed `Fold`, in a list of its like. */
export const Collapsiable = ({ children: [head, body] = [null, null], open, ...look }: Props) => (
  <Fold head={head} hasArrow={false} startsOpen={open} style={[styles.frame, look.style]}>
    <View style={[styles.body, look.style2]}>{body}</View>
  </Fold>
);

const styles = StyleSheet.create({
  frame: {
    marginTop: 5,
    marginHorizontal: 5,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: '#dfdfdf',
    borderRadius: 5,
    overflow: 'hidden',
  },
  body: { marginHorizontal: 10, overflow: 'hidden' },
});
