import { setChats } from '../../chat';
import { queryClient } from '../../core/http/queryClient';
import { useBuying } from '../../core/links/useBuying';
import { useParams } from '../../core/navigation/useParams';
import { ButtonPair } from '../../ui/ButtonPair';
import { BackDropLoader } from '../../ui/loaders';
import { NoticeSheet } from '../../ui/NoticeSheet';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { setExtenstion } from './api';
import { Extended } from './Extended';

/** For a client whose plan has ended: a new one, or more time on the old one. */
export function OrderExpireActions() {
  const { service_id } = useParams<'OrderExpireActions'>();
  const renewal = useBuying(useLeave());
  const extension = useChange({
    mutationFn: () => setExtenstion(service_id),
    done: (answer) => answer?.message && showSnackbar(answer.message),
    // After a failure, too: the answer alone may have got lost, and then the room is open again.
    onSettled: () => {
      // The time is granted, whether or not the chats can follow now.
      setChats().catch(() => {});
      void queryClient.invalidateQueries({ queryKey: ['allotment'] });
    },
  });

  if (extension.isSuccess) return <Extended message={extension.data?.message} />;
  return (
    <>
      <NoticeSheet
        snapPoints={['15%']}
        landscapeSnapPoints={['40%']}
        about="Your plan has expired."
      >
        <ButtonPair
          no={{
            label: 'Renew plan',
            isBusy: renewal.isBusy,
            disabled: extension.isPending,
            onPress: () => renewal.buy(),
          }}
          yes={{
            label: 'Request Extension',
            disabled: renewal.isBusy || extension.isPending,
            onPress: () => extension.mutate(),
          }}
        />
      </NoticeSheet>
      {extension.isPending && <BackDropLoader isPatient />}
    </>
  );
}
