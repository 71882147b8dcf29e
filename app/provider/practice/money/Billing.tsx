import { Page } from '../../../ui/Page';
import { EarnedPaid } from './EarnedPaid';
import { Sessions } from './Sessions';

/** What the expert's sessions have brought in. */
export const Billing = () => (
  <Page title="Billing">
    <EarnedPaid />
    <Sessions />
  </Page>
);
