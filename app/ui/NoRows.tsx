import { StyleSheet } from 'react-native';
import { PALETTE } from '../core/config/constants/colors';
import { BoldText, DefaultText } from './text';
import { SPACE } from './theme';

interface Props {
  text: string;
  /** In the middle of a screen that is about nothing else: in bold letters of this size. */
  boldSize?: number;
  /** What lies behind it is dark. */
  isOnDark?: boolean;
}

/** In place of a list's rows when there are none. */
export const NoRows = ({ text, boldSize, isOnDark }: Props) =>
  boldSize ? (
    <BoldText size={boldSize} style={[styles.text, styles.middle]}>
      {text}
    </BoldText>
  ) : (
    <DefaultText size={15} color={isOnDark ? 'white' : PALETTE.gray[500]} style={styles.text}>
      {text}
    </DefaultText>
  );

const styles = StyleSheet.create({
  text: { padding: SPACE.lg, textAlign: 'center' },
  middle: { margin: 'auto' },
});
