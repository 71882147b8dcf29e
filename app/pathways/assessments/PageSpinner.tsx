import { Spinner } from '../../ui/loaders';

/** While a whole page waits. */
export const PageSpinner = () => <Spinner size={45} style={{ flex: 1 }} />;
