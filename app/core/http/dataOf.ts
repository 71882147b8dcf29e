import { anything, type Kind, needed, record } from '../kinds';
import { call } from './call';

const ofData = record({ data: anything });

/** What an answer holds as its `data`, for screens that have nothing to show without it. */
export async function dataOf<Data>(data: Kind<Data>, address: string, failure: string) {
  const answer = ofData.read(await call(address, { failure }));
  return needed(data, failure)(answer?.data);
}
