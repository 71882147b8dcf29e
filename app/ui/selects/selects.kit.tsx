import { useState } from 'react';
import { Sample } from '../../kit/Sample';
import { BorderLessSelect } from './BorderLessSelect';
import { SearchableSelect } from './SearchableSelect';
import { Select } from './Select';

const zones = ['Africa/Cairo', 'America/Lima', 'Asia/Kolkata', 'Asia/Tokyo', 'Europe/Paris', 'UTC']
  .flatMap((zone) => [zone, `${zone} (summer)`])
  .map((zone) => ({ label: zone, value: zone }));
const services = [
  { label: 'All', value: 0 },
  { label: 'Nutrition', value: 12 },
  { label: 'Counselling', value: 15 },
];

export function SelectKit() {
  const [zone, setZone] = useState('Asia/Tokyo');
  const [service, setService] = useState(12);
  return (
    <>
      <Sample name="Select: twelve options, opens at the chosen one">
        <Select options={zones} value={zone} onChange={setZone} />
      </Sample>
      <Sample name="Select: with a search, smaller">
        <Select searchable fontSize={13} options={zones} value={zone} onChange={setZone} />
      </Sample>
      <Sample name="BorderLessSelect" style={{ alignItems: 'flex-start' }}>
        <BorderLessSelect options={services} value={service} onChange={setService} />
      </Sample>
      <Sample name="SearchableSelect">
        <SearchableSelect label="Time zone" options={zones} value={zone} onChange={setZone} />
        <SearchableSelect options={zones} onChange={setZone} />
      </Sample>
    </>
  );
}
