/*
 * Shows the form inputs side by side, each in a named sample that can be tried by hand. All state
 * lives in InputKit and goes down as props, and several samples share one value, so a change in
 * one shows in the others. Some titles repeat the state, such as the numbers read from the typed
 * text. Results that have no field of their own, such as picked files or a sent form, are told in
 * a snackbar.
 */
import { useState } from 'react';
import { type Day, today } from '../../core/dates/day';
import {
  openCamera,
  openExplorer,
  openGallery,
  type PickedFile,
} from '../../core/files/filePickers';
import { readNumber } from '../../core/numbers';
import { Sample } from '../../kit/Sample';
import { DateTimePicker } from '../dates/DateTimePicker';
import { MonthYearPicker } from '../dates/MonthYearPicker';
import { pickDay } from '../dates/pickDay';
import { Form } from '../Form';
import { FormButton } from '../FormButton';
import { PhoneNumberInput } from '../phone/PhoneNumberInput';
import { showFailure, showSnackbar } from '../snackbar';
import { SwitchRow, Toggle } from '../Toggle';
import { DefaultText } from '../text';
import { InputDateTimePicker } from './InputDateTimePicker';
import { InputDropMenu } from './InputDropMenu';
import { InputNumber } from './InputNumber';
import { InputText } from './InputText';
import { Slider } from './Slider';

/**
 * Labels and values both run from 1 to 20. No value is 0, which InputDropMenu would report as the
 * empty text.
 */
const options = Array.from({ length: 20 }, (_, n) => ({ label: `Option ${n + 1}`, value: n + 1 }));

/** Says what came of a pick. */
const report = (pick: Promise<PickedFile | PickedFile[] | undefined>) => {
  // A single file and a list are both wrapped and flattened, so one path joins the names: two
  // pictures give "a.jpg, b.jpg". A pick that resolves to undefined says "Nothing", and a rejected
  // one shows its message.
  pick.then(
    (files) =>
      showSnackbar(
        files
          ? [files]
              .flat()
              .map(({ name }) => name)
              .join(', ')
          : 'Nothing',
      ),
    (error: Error) => showFailure(error.message),
  );
};

export function InputKit() {
  const [text, setText] = useState('');
  // Kept as typed, comma included, because InputNumber hands on the text and not a number. Reading
  // it is left to readNumber, in the title of the sample.
  const [glucose, setGlucose] = useState('5,6');
  const [pressure, setPressure] = useState('');
  // The empty text belongs to the type because a menu reports it for an option without a value.
  // Two menus write here, but the one with five options is given no value, so a choice made there
  // shows in the first menu while its own placeholder stays.
  const [choice, setChoice] = useState<string | number>(15);
  // Shared by the toggles and the switch rows. "News" shows the opposite, so it turns its answer
  // round before storing it: News on makes this false, and Reminders goes off.
  const [isOn, setOn] = useState(true);
  // Holds fractions while the knob is dragged; only the texts round it. The slider sends undefined
  // through onHold when the finger lets go, and that is skipped so the last value stays. The check
  // is against undefined, since 0 is a valid portion.
  const [portion, setPortion] = useState(40);
  const [birthday, setBirthday] = useState<Day>();
  const [date, setDate] = useState<Date>();
  // Both month pickers read and write this one ISO text, so a year picked in the second moves the
  // first as well.
  const [month, setMonth] = useState(new Date().toISOString());
  // One date serves the time field and both DateTimePickers. The spread copies add only their
  // mode.
  const pickerProps = {
    value: date,
    // A change that brings no date leaves the old one standing.
    onChange: (_: unknown, next?: Date) => next && setDate(next),
  };
  return (
    <>
      <Sample name="InputText" style={{ gap: 20 }}>
        <InputText label="Full name" value={text} onChangeText={setText} placeholder="Your name" />
        <InputText label="Notes" boxed defaultValue={'Two lines\nof text'} />
      </Sample>
      <Sample
        name={`Numbers, read as ${readNumber(glucose) ?? 'none'} and ${readNumber(pressure) ?? 'none'}`}
        style={{ gap: 20 }}
      >
        <InputNumber label="mmol/L" decimals value={glucose} onChangeText={setGlucose} />
        <InputNumber label="mmHg" maxLength={3} value={pressure} onChangeText={setPressure} />
      </Sample>
      <Sample name="InputDropMenu" style={{ gap: 20 }}>
        <InputDropMenu
          label="Twenty options"
          options={options}
          value={choice}
          onChange={setChoice}
        />
        <InputDropMenu
          label="Five options, none chosen"
          placeholder="Please choose"
          options={options.slice(0, 5)}
          onChange={setChoice}
        />
        <InputDropMenu label="Disabled" disabled options={options} value="3" onChange={setChoice} />
      </Sample>
      <Sample name="Toggle" style={{ flexDirection: 'row', gap: 20 }}>
        <Toggle label="Reminders" value={isOn} onChange={setOn}>
          <DefaultText>Reminders</DefaultText>
        </Toggle>
        <Toggle label="Disabled" disabled value={!isOn} onChange={setOn}>
          <DefaultText>Disabled</DefaultText>
        </Toggle>
      </Sample>
      <Sample name="SwitchRow">
        <SwitchRow label="Reminders" value={isOn} onChange={setOn} />
        <SwitchRow
          label="News"
          note="At most one message a week"
          value={!isOn}
          onChange={(isNews) => setOn(!isNews)}
        />
      </Sample>
      <Sample name="Form" style={{ height: 260, padding: 0 }}>
        <Form submit={{ label: 'Send', onPress: () => showSnackbar('Sent') }}>
          <InputText label="First name" />
          <InputText label="Last name" />
          <InputText label="Town" />
        </Form>
      </Sample>
      <Sample name={`Slider, at ${Math.round(portion)}`}>
        <Slider
          label="Portion"
          value={portion}
          min={0}
          max={150}
          text={`${Math.round(portion)} g`}
          onHold={(next) => next !== undefined && setPortion(next)}
          onChange={setPortion}
        />
      </Sample>
      <Sample name="InputDateTimePicker" style={{ gap: 20 }}>
        <InputDateTimePicker
          label="Date of birth"
          pickerProps={pickDay({ day: birthday, onPick: setBirthday, latest: today() })}
        />
        <InputDateTimePicker label="Time" pickerProps={{ ...pickerProps, mode: 'time' }} />
        <DateTimePicker pickerProps={pickerProps} />
        <DateTimePicker pickerProps={{ ...pickerProps, mode: 'datetime' }} />
        <MonthYearPicker dateISO={month} onChange={(next) => setMonth(next.toISOString())} />
        <MonthYearPicker
          yearOnly
          dateISO={month}
          onChange={(next) => setMonth(next.toISOString())}
        />
      </Sample>
      <Sample name="PhoneNumberInput" style={{ gap: 20 }}>
        <PhoneNumberInput />
        <PhoneNumberInput label="Emergency contact" countryCode="GB" value="7700900123" />
        <PhoneNumberInput label="Underlined" variant="underline" countryCode="AG" />
        <PhoneNumberInput disabled value="5550100" />
      </Sample>
      <Sample name="FormButton: files" style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
        <FormButton label="Document" onPress={() => report(openExplorer())} />
        <FormButton label="Pictures" onPress={() => report(openGallery())} />
        <FormButton label="Camera" onPress={() => report(openCamera())} />
      </Sample>
    </>
  );
}
