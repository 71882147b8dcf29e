import { StyleSheet, View } from 'react-native';
import { Dialog } from './Dialog';
import { Press } from './Press';
import { BoldText, DefaultText } from './text';
import { SPACE, type TextColor } from './theme';

interface Option {
  label: string;
  color?: TextColor;
  /** What it does is under way: until it is done the menu stays, and no other can be chosen. */
  isBusy?: boolean;
  onPress: () => void;
}

interface Props {
  title: string;
  options: Option[];
  onClose: () => void;
}

/** An action menu: what can be done with one of the rows of a list. */
export function OptionsDialog({ title, options, onClose }: Props) {
  const isBusy = options.some((option) => option.isBusy);
  return (
    <Dialog onClose={() => !isBusy && onClose()} style={styles.box}>
      <BoldText size={15} numberOfLines={1} style={styles.title}>
        {title}
      </BoldText>
      {options.map(({ label, color, ...press }) => (
        <Press isRow key={label} disabled={isBusy} {...press} style={styles.option}>
          <View style={styles.text}>
            <DefaultText size={15} color={color}>
              {label}
            </DefaultText>
          </View>
        </Press>
      ))}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  box: { paddingVertical: SPACE.md },
  title: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.sm },
  option: {
    minHeight: 48,
    paddingHorizontal: SPACE.lg,
    flexDirection: 'row',
    alignItems: 'center',
  },
  text: { flex: 1 },
});
