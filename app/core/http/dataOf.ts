import { anything, type Kind, record } from '../kinds';
import { call } from './call';
import { whole } from './whole';

const ofData = record({ data: anything });

/** What an answer holds as its `data`, for screens that have nothing to show without it. */
export async function dataOf<Data>(data: Kind<Data>, address: string, failure: string) {
  const answer = ofData.read(await call(address, { failure }));
  return whole(data.read(answer?.data), failure);
}
