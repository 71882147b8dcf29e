/*
 * Describes each kind of health data once: its texts and icon for the screen, its name on the
 * server, and what it is read from on either platform. `itemOf` finds the entry for a server name.
 * The platforms need not match one to one: total calories are one kind on Android and two on iOS,
 * of which `activeEnergy` also serves active calories by itself.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactElement } from 'react';
import type { HealthKind } from '../core/platform/healthStore';
import { PALETTE } from '../ui/theme';
import type { HealthDataType } from './records';

interface HealthDataItem {
  name: string;
  description: string;
  /**
   * Must be different in each entry, since `itemOf` takes the first that matches.
   */
  data_type: HealthDataType;
  /** What it is read from in Health Connect. */
  android: HealthKind;
  /** The same in HealthKit, which keeps the energy of rest and of movement apart. */
  ios: HealthKind[];
  /**
   * The caller chooses the size, while each entry fixes its own colour.
   */
  Icon: (props: { size: number }) => ReactElement;
}

/** All kinds of data, in the order in which they are listed everywhere. */
export const health_data_items: HealthDataItem[] = [
  {
    name: 'Steps',
    description: 'Reads the number of steps taken',
    data_type: 'steps',
    android: 'steps',
    ios: ['steps'],
    Icon: ({ size }) => <Ionicons name="walk" size={size} color="#00c6e5" />,
  },
  {
    name: 'Heart Rate',
    description: 'Reads the heart rate data',
    data_type: 'heart_rate',
    android: 'heartRate',
    ios: ['heartRate'],
    Icon: ({ size }) => <Ionicons name="fitness-outline" size={size} color="#f31245" />,
  },
  {
    name: 'Distance',
    description: 'Reads the distance covered',
    data_type: 'distance',
    android: 'distance',
    ios: ['distance'],
    Icon: ({ size }) => <Ionicons name="map-outline" size={size} color="#007bff" />,
  },
  {
    name: 'Total Calories Burned',
    description: 'Reads the total calories burned',
    data_type: 'total_calories',
    android: 'totalEnergy',
    ios: ['basalEnergy', 'activeEnergy'],
    Icon: ({ size }) => <MaterialIcons name="local-fire-department" size={size} color="#ff9900" />,
  },
  {
    name: 'Active Calories Burned',
    description: 'Reads the active calories burned',
    data_type: 'active_calories',
    android: 'activeEnergy',
    ios: ['activeEnergy'],
    Icon: ({ size }) => <Ionicons name="flame" size={size} color="#ff3a14" />,
  },
  {
    name: 'Sleep',
    description: 'Reads sleep data',
    data_type: 'sleep',
    android: 'sleep',
    ios: ['sleep'],
    Icon: ({ size }) => <Ionicons name="bed-sharp" size={size} color={PALETTE.indigo[500]} />,
  },
];

/**
 * The compiler does not check that the list covers every `HealthDataType`. A kind added to the
 * type alone still compiles, and fails here when it is first looked up.
 */
export function itemOf(type: HealthDataType): HealthDataItem {
  const item = health_data_items.find(({ data_type }) => data_type === type);
  // Thrown rather than returning undefined, so callers can use the item without a check.
  if (!item) throw new Error('Invalid data type');
  return item;
}
