/*
 * Ties a client's insurance records to the server and the query cache. `insuranceOf` makes the
 * store through which a template form lists, reads, creates and updates records, and `deleteFile`
 * removes a stored file apart from any save. Both build their keys with `recordKey`, as the modal
 * does, so all of them mean the same cache entry.
 */
import { queryClient } from '../../../core/http/queryClient';
import { takeAway } from '../../../core/http/takeAway';
import {
  deleteInsuranceFile,
  getInsuranceList,
  getInsuranceRecord,
  saveClientInsurance,
  updateClientInsurance,
} from '../api';
import { type FileInfo, uploadOf } from '../templates/form';
import type { RecordStore } from '../templates/saver';
import { processInsuranceRecord } from '../templates/stored';
import { insuranceQuery } from './queries';

interface InsuranceFacts {
  template_id: number;
  client_id: number;
  country_short_code: string;
  language_code: string;
}

/**
 * Without an id the key ends in undefined, which keeps a new record apart from the stored ones.
 */
export const recordKey = (clientId: number, id?: number) => ['getInsuranceRecord', clientId, id];

/** A client's insurance records. */
export const insuranceOf = (facts: InsuranceFacts): RecordStore => {
  const { client_id: clientId } = facts;
  return {
    keyOf: (id) => recordKey(clientId, id),
    ids: async () => (await getInsuranceList(clientId)).map(({ id }) => id),
    // Unlike `ids`, this asks nothing of the server: it reads the cached list and gives an empty
    // array if none is there.
    shown: () =>
      queryClient.getQueryData(insuranceQuery(clientId).queryKey)?.map(({ id }) => id) ?? [],
    read: async (id) => processInsuranceRecord(await getInsuranceRecord(clientId, id)),
    create: (form) => saveClientInsurance(clientId, uploadOf(form, { ...facts })),
    // The facts go along with an update just as with a new record, so template, country and
    // language are sent each time.
    update: (id, form) => updateClientInsurance(clientId, id, uploadOf(form, { ...facts })),
  };
};

/** Takes a file out of a stored record, at once. */
export const deleteFile = (
  clientId: number,
  recordId: number,
  fieldId: number,
  { downloadUrl, name }: FileInfo,
) =>
  takeAway(
    () => deleteInsuranceFile(clientId, recordId, fieldId, downloadUrl, name),
    recordKey(clientId, recordId),
  );
