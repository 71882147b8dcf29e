/*
 * Spies on `filePicker` supply what the user seems to have chosen, and the tests look at the name,
 * the size limit and the answer when nothing comes back. Names made from the time are matched by
 * pattern, as the clock is real.
 */
import { type ChosenFile, filePicker } from '../platform/filePicker';
import { phone } from '../platform/phone.web';
import { openExplorer, openGallery } from './filePickers';

const aFile = (file: Partial<ChosenFile> = {}): ChosenFile => ({
  type: 'application/pdf',
  uri: 'file:///report',
  blob: new Blob(['x']),
  ...file,
});
const choose = (file?: ChosenFile) =>
  jest.spyOn(filePicker, 'pickDocument').mockResolvedValueOnce(file);

test('a document may have up to five megabytes, or as many as its form allows', async () => {
  const size = 5 * 1024 * 1024;
  choose(aFile({ name: 'report.pdf', size }));
  const report = { name: 'report.pdf', type: 'application/pdf' };
  // The server is told the same, whatever the system calls its copy.
  expect(await openExplorer()).toMatchObject({ ...report, blob: report });
  // One byte more than the size accepted above: the limit itself still passes.
  choose(aFile({ size: size + 1 }));
  await expect(openExplorer()).rejects.toThrow('File size should be less than 5 MB');
  // Ten megabytes are allowed now, and the missing name is made from the time and the second half
  // of `application/pdf`.
  choose(aFile({ size: size + 1 }));
  expect((await openExplorer({ limit: 10 }))?.name).toMatch(/^doc_.*Z\.pdf$/);
  choose(undefined);
  expect(await openExplorer()).toBeUndefined();
});

test('pictures chosen together get names of their own; a refusal is told', async () => {
  const picture = aFile({ type: 'image/png' });
  // One object twice, so one blob is named twice: this works because `told` makes its properties
  // configurable. The index adds a millisecond to the second name.
  jest.spyOn(filePicker, 'pickPictures').mockResolvedValue([picture, picture]);
  const names = (await openGallery())?.map(({ name }) => name);
  expect(new Set(names).size).toBe(2);
  expect(names?.[0]).toMatch(/^img_.*Z\.png$/);

  jest.spyOn(filePicker, 'askForPictures').mockResolvedValueOnce(false);
  expect(await openGallery()).toBeUndefined();
  expect(phone.alerts.at(-1)?.title).toBe('Permission Denied');
});
