/*
 * Two sheets for a client without sessions left: one leads to buying more, the other to a form for
 * asking the employer. Both take what they show from the route's parameters and share the wording
 * that names the expert.
 */
import { openAddress } from '../../core/links/openAddress';
import { useBuying } from '../../core/links/useBuying';
import { useParams } from '../../core/navigation/useParams';
import { FormButton } from '../../ui/FormButton';
import { NoticeSheet } from '../../ui/NoticeSheet';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';

// For a client who has used up the sessions of a plan.

const withExpert = (name: string | undefined) => (name ? ` with ${name}` : '');

/** More can be bought. */
export function SessionRenewal() {
  // The name may be missing or empty; the sentence then simply goes on without "with" and a name.
  const { providerName } = useParams<'SessionRenewal'>();
  const leave = useLeave();
  const { buy, isBusy } = useBuying(leave);
  return (
    <NoticeSheet
      snapPoints={['20%']}
      about={`You don't have any session left${withExpert(providerName)}, but you can still chat with them`}
    >
      <FormButton label="Buy more sessions" isBusy={isBusy} onPress={() => buy()} />
    </NoticeSheet>
  );
}

/** More can be asked of the employer. */
export function SessionRequestRenewal() {
  // A request that is already pending changes the label and disables the button, so the form
  // cannot be opened for a second one from here.
  const { form_link, providerName, pending_request } = useParams<'SessionRequestRenewal'>();
  // An address that cannot be opened is reported by a false result, not by an error, so it has to
  // be checked here to tell the user.
  const form = useChange({
    mutationFn: async () => {
      if (!(await openAddress(form_link))) showSnackbar("Can't open the link");
    },
  });
  return (
    <NoticeSheet
      snapPoints={['24%']}
      about={`You don't have any sessions left${withExpert(providerName)}. Request more sessions from your employer.`}
    >
      <FormButton
        label={pending_request ? 'Request already submitted' : 'Request more sessions'}
        disabled={pending_request}
        onPress={() => form.mutate()}
      />
    </NoticeSheet>
  );
}
