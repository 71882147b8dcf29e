/*
 * Shows each export of `text` with and without `poppins`, so that module may export nothing but
 * components.
 */
import { Sample } from '../kit/Sample';
import * as texts from './text';

const line = 'Take a slow breath';
const inPoppins = `${line} (poppins)`;

export function TextKit() {
  return Object.entries(texts).map(([name, Member]) => (
    <Sample key={name} name={name}>
      <Member>{line}</Member>
      <Member poppins>{inPoppins}</Member>
    </Sample>
  ));
}
