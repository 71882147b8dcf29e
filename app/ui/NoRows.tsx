import { StyleSheet } from 'react-native';
import { DefaultText } from './text';
import { PALETTE, SPACE } from './theme';

interface Props {
  text: string;
  /** What lies behind it is dark. */
  isOnDark?: boolean;
}

/** The empty state of a list: a line in place of its rows. In the middle of a screen, take a `Notice`. */
export const NoRows = ({ text, isOnDark }: Props) => (
  <DefaultText size={15} color={isOnDark ? 'white' : PALETTE.gray[500]} style={styles.text}>
    {text}
  </DefaultText>
);

const styles = StyleSheet.create({ text: { padding: SPACE.lg, textAlign: 'center' } });
