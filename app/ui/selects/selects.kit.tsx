/*
 * Shows the selects side by side in their variants, for trying them by hand. The samples share two
 * states, one zone and one service, so a choice in one sample appears in the others that take the
 * same value. This also shows how a trigger follows a change that came from outside it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Sample } from '../../kit/Sample';
import { DefaultHeader } from '../DefaultHeader';
import { BoldText } from '../text';
import { BorderLessSelect } from './BorderLessSelect';
import { SearchableSelect } from './SearchableSelect';
import { Select } from './Select';

/**
 * Six names become twelve options, each followed by its summer twin, so Asia/Tokyo stands at
 * position 6, far enough down to show whether a list opens at the choice. The two Argentine names
 * begin alike and have underscores, which tries both the second line and the search.
 */
const zones = [
  'Africa/Cairo',
  'America/Argentina/Buenos_Aires',
  'America/Argentina/Rio_Gallegos',
  'Asia/Tokyo',
  'Europe/Paris',
  'UTC',
]
  .flatMap((zone) => [zone, `${zone} (summer)`])
  .map((zone) => ({ label: zone, value: zone }));
/**
 * One value is 0, which is a real choice though falsy, and one label is long enough to try a
 * narrow place.
 */
const services = [
  { label: 'All', value: 0 },
  { label: 'Nutrition', value: 12 },
  { label: 'Counselling', value: 15 },
  { label: 'Physiotherapy and rehabilitation', value: 16 },
];

/**
 * The last SearchableSelect gets no value, so it keeps its placeholder while a choice in it moves
 * the other zone selects.
 */
export function SelectKit() {
  const [zone, setZone] = useState('Asia/Tokyo');
  // The select beside the title has a fixed 16 as its value, but its choices still land here.
  const [service, setService] = useState(12);
  return (
    <>
      <Sample name="Select: twelve options, opens at the chosen one">
        <Select label="Time zone" options={zones} value={zone} onChange={setZone} />
      </Sample>
      <Sample name="Select: with a search, smaller">
        <Select
          label="Time zone"
          searchable
          fontSize={13}
          options={zones}
          value={zone}
          onChange={setZone}
        />
      </Sample>
      <Sample name="BorderLessSelect" style={{ alignItems: 'flex-start' }}>
        <BorderLessSelect options={services} value={service} onChange={setService} />
      </Sample>
      <Sample name="BorderLessSelect beside a title" style={{ padding: 0 }}>
        <DefaultHeader>
          <BoldText size={24} numberOfLines={1} style={{ flex: 1 }}>
            Sessions
          </BoldText>
          <BorderLessSelect options={services} value={16} onChange={setService} />
        </DefaultHeader>
      </Sample>
      <Sample name="Select: side by side" style={{ flexDirection: 'row' }}>
        {[0, 1].map((place) => (
          <View key={place} style={{ flex: 1 }}>
            <Select label="Time zone" options={zones} value={zone} onChange={setZone} />
          </View>
        ))}
      </Sample>
      <Sample name="SearchableSelect">
        <SearchableSelect label="Time zone" options={zones} value={zone} onChange={setZone} />
        <SearchableSelect options={zones} onChange={setZone} />
      </Sample>
    </>
  );
}
