import { Sample } from '../kit/Sample';
import * as texts from './text';

export default function TextKit() {
  return Object.entries(texts).map(([name, Member]) => (
    <Sample key={name} name={name}>
      <Member>Take a slow breath</Member>
      <Member poppins>Take a slow breath (poppins)</Member>
    </Sample>
  ));
}
