import { type ReactNode, useEffect, useState } from 'react';
import { countryOf, PhoneNumberInput } from '../../ui/phone/PhoneNumberInput';
import { parsePhone, type TypedPhone } from '../../ui/phone/phoneNumber';
import { fieldStyles } from './look';

interface Props {
  /** Stands above the field. */
  label?: ReactNode;
  /** As `useCheck` gives it. */
  wrong?: number;
  /** Only what the field begins with. */
  value?: string;
  /** A country that the screen chooses, such as the phone's own; it is reported back. */
  countryCode?: string;
  placeholder?: string;
  onChangeValue: (phone: TypedPhone) => void;
  onChangeCountryCode?: (code: string) => void;
  onSubmitEditing?: () => void;
}

/** A phone number that may also be typed or pasted whole, with its "+": the country then follows. */
export function AuthPhoneInput({
  label,
  wrong,
  value = '',
  countryCode,
  placeholder,
  onChangeValue,
  onChangeCountryCode,
  onSubmitEditing,
}: Props) {
  const [text, setText] = useState(value);
  const [chosen, setChosen] = useState(countryOf(countryCode)?.code ?? 'US');

  function choose(code: string, number: string) {
    const country = countryOf(code);
    if (!country) return;
    setChosen(code);
    setText(number);
    onChangeValue({ value: number, dialCode: country.dialCode });
    onChangeCountryCode?.(code);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new country of the screen's counts
  useEffect(() => {
    if (countryCode) choose(countryCode, text);
  }, [countryCode]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: it waits for a pause in typing
  useEffect(() => {
    if (!text.startsWith('+')) return;
    const timer = setTimeout(() => {
      const number = parsePhone(text);
      if (number?.country) choose(number.country, number.nationalNumber);
    }, 400);
    return () => clearTimeout(timer);
  }, [text]);

  return (
    <PhoneNumberInput
      label={label}
      wrong={wrong}
      value={text}
      countryCode={chosen}
      placeholder={placeholder}
      onChangeValue={(phone) => {
        setText(phone.value);
        onChangeValue(phone);
      }}
      onChangeCountryCode={(code) => {
        setChosen(code);
        onChangeCountryCode?.(code);
      }}
      onSubmitEditing={onSubmitEditing}
      rowStyle={fieldStyles.frame}
    />
  );
}
