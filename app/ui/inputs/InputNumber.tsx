import type { ComponentProps } from 'react';
import { latinDigits } from '../../core/numbers';
import { InputText } from './InputText';

type Props = Omit<ComponentProps<typeof InputText>, 'keyboardType' | 'value' | 'onChangeText'> & {
  /** The text as it was typed. `readNumber` of `core/numbers` reads it. */
  value: string;
  onChangeText: (text: string) => void;
  /** Takes a decimal point or comma, for which the keyboard then has a key. */
  decimals?: boolean;
};

/** A field for a number of 0 or more. What cannot become one is not taken. */
export function InputNumber({ decimals = false, onChangeText, ...field }: Props) {
  return (
    <InputText
      {...field}
      keyboardType={decimals ? 'decimal-pad' : 'number-pad'}
      onChangeText={(text) => {
        const digits = latinDigits(decimals ? text.replace(/[.,٫]/, '') : text);
        if (/^\d*$/.test(digits)) onChangeText(text);
      }}
    />
  );
}
