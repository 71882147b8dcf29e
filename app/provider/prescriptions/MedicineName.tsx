import { type StyleProp, View, type ViewStyle } from 'react-native';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE } from '../../ui/theme';
import { contentOf } from './names';
import type { CatalogueMedicine, MedicineName as Name } from './records';

interface Props {
  medicine: Name & Partial<CatalogueMedicine>;
  /** The word before the maker, who is left out without it. */
  by?: string;
  style?: StyleProp<ViewStyle>;
}

/** A medicine with all that tells it from others of the same name, so none of it is cut. */
export function MedicineName({ medicine, by, style }: Props) {
  const content = contentOf(medicine);
  return (
    <View style={style}>
      <BoldText size={15}>{medicine.product_name}</BoldText>
      {content ? (
        <DefaultText size={13} color={PALETTE.gray[600]}>
          {content}
        </DefaultText>
      ) : null}
      {by && medicine.manufacture_name ? (
        <DefaultText size={12} color={PALETTE.gray[500]}>
          {`${by} \u00a0${medicine.manufacture_name}`}
        </DefaultText>
      ) : null}
    </View>
  );
}
