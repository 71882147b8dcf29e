import { RetryLine } from '../../../ui/Loaded';

const failure = new Error('Error Occured Please try after Some time');

/** In place of a part of the billing that could not be loaded. */
export const Failure = ({ retry }: { retry: () => void }) => (
  <RetryLine error={failure} retry={retry} />
);
