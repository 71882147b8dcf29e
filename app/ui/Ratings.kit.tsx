/*
 * Shows the stars in four samples; the first two share one value, so a choice in either appears in
 * both, while the others get no `onChange` and only display.
 */
import { useState } from 'react';
import { Sample } from '../kit/Sample';
import { Ratings } from './Ratings';

export function RatingsKit() {
  const [value, setValue] = useState(0);
  return (
    <>
      <Sample name="Ratings: to choose">
        <Ratings value={value} onChange={setValue} />
      </Sample>
      <Sample name="Ratings: to choose, 250 wide">
        <Ratings value={value} onChange={setValue} width={250} />
      </Sample>
      <Sample name="Ratings: a score of 3.5, 130 wide">
        <Ratings value={3.5} width={130} />
      </Sample>
      <Sample name="Ratings: without a value">
        <Ratings width={130} />
      </Sample>
    </>
  );
}
