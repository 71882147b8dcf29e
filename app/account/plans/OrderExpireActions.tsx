import { setChats } from '../../chat';
import { COLORS } from '../../core/config/constants/colors';
import { queryClient } from '../../core/http/queryClient';
import { useMagicLink } from '../../core/links/magicLink';
import { useParams } from '../../core/navigation/useParams';
import { ButtonPair } from '../../ui/ButtonPair';
import { NoticeSheet } from '../../ui/NoticeSheet';
import { useChange } from '../../ui/useChange';
import { WaitingLayer } from '../../ui/WaitingLayer';
import { setExtenstion } from './api';
import { Extended } from './Extended';

/** For a client whose plan has ended: a new one, or more time on the old one. */
export function OrderExpireActions() {
  const { service_id } = useParams<'OrderExpireActions'>();
  const renewal = useMagicLink();
  const extension = useChange({
    about: ['extension', service_id],
    done: 'Your plan has been extended',
    lost: 'Your plan was not extended',
    mutationFn: () => setExtenstion(service_id),
    onSuccess: () => {
      // The time is granted, whether or not the chats can follow now.
      setChats().catch(() => {});
      void queryClient.invalidateQueries({ queryKey: ['allotment'] });
    },
  });

  if (extension.isSuccess) return <Extended message={extension.data?.message} />;
  if (extension.isPending) return <WaitingLayer />;
  return (
    <NoticeSheet snapPoints={['15%']} landscapeSnapPoints={['40%']} about="Your plan has expired.">
      <ButtonPair
        no={{
          label: 'Renew plan',
          color: COLORS.blueLight,
          isBusy: renewal.isPending,
          onPress: () => renewal.mutate('/plans/all'),
        }}
        yes={{
          label: 'Request Extension',
          color: COLORS.blueLight,
          disabled: renewal.isPending,
          onPress: () => extension.mutate(),
        }}
      />
    </NoticeSheet>
  );
}
