/*
 * Builds the list of things an expert can do for a client in one service, ready to be drawn as
 * buttons. Most entries open another screen with the client's and service's ids; the feedback
 * entry sends a request and reports on it in the snackbar. What the profile does not allow stays
 * in the list, and a press on it explains why it does not open.
 */
import Feather from '@expo/vector-icons/Feather';
import Fontisto from '@expo/vector-icons/Fontisto';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { type ClientProfile, requestClientFeedback } from './api';

/**
 * One button as data: whoever draws it needs to know nothing about what it does.
 */
export interface HubAction {
  id: string;
  title: string;
  icon: ReactElement;
  /**
   * Set by the feedback entry alone, while its request is under way.
   */
  isBusy?: boolean;
  onPress: () => void;
}

/**
 * Shared by the icons, so that they match in size and colour.
 */
const ICON = { size: 20, color: 'black' };

/** None while it is not known what the client may have. */
export function useHubActions(
  { user_id, service_id }: { user_id: number; service_id?: number },
  profile?: ClientProfile,
): HubAction[] {
  const navigation = useNavigation();
  // The service's id comes in with `mutate`, because here it may still be undefined. The first
  // message appears before the request is sent, and the outcome's message follows it.
  const feedback = useChange({
    mutationFn: (serviceId: number) => requestClientFeedback(user_id, serviceId),
    onMutate: () => showSnackbar('Requesting Feedback'),
    onSuccess: () => showSnackbar('Feedback requested'),
    onError: () => showFailure('Failed to request feedback'),
  });
  // Must stay below the hooks: React needs the same hooks in the same order at each render, also
  // while the profile is loading. Past this line both values are known.
  if (!profile || service_id === undefined) return [];

  const { user, service } = profile;
  // The order is checked before the service's permission, so a client lacking both gets the
  // message about the order.
  const openPathways = () => {
    if (!user.hasActiveOrder) {
      showSnackbar('You must have an active order to view pathways');
    } else if (!service.pathway_allowed) {
      showSnackbar('Pathways not allowed for this service');
    } else {
      navigation.navigate('ProviderClientPathwayView', { userId: user_id, serviceId: service_id });
    }
  };
  // Depends on the service's permission alone; unlike pathways, it asks for no active order.
  const openPrescriptions = () =>
    service.prescription_allowed
      ? navigation.navigate('PrescriptionList', { service_id, user_id })
      : showSnackbar('Prescription not allowed for this service');

  return [
    {
      id: 'insights',
      title: 'Insights',
      icon: <Feather name="bar-chart-2" {...ICON} />,
      onPress: () => navigation.navigate('UserInsights', { userId: user_id }),
    },
    {
      id: 'orders',
      title: 'Orders',
      icon: <Feather name="shopping-bag" {...ICON} />,
      onPress: () => navigation.navigate('Orders', { service_id, user_id }),
    },
    {
      id: 'billing',
      title: 'Billing',
      icon: <Ionicons name="document-text-outline" {...ICON} />,
      onPress: () => navigation.navigate('Billing'),
    },
    {
      id: 'pathways',
      title: 'Pathways',
      icon: <Feather name="git-branch" {...ICON} />,
      onPress: openPathways,
    },
    {
      id: 'prescriptions',
      title: 'Prescription',
      icon: <Fontisto name="prescription" {...ICON} />,
      onPress: openPrescriptions,
    },
    {
      id: 'invoices',
      title: 'Invoices',
      icon: <Ionicons name="cash-outline" {...ICON} />,
      onPress: () => navigation.navigate('ComingSoon'),
    },
    {
      id: 'notes',
      title: 'Notes / Treatment',
      icon: <Feather name="edit" {...ICON} />,
      onPress: () => navigation.navigate('SessionNotesList', { user_id, service_id }),
    },
    {
      id: 'feedback',
      title: 'Request Feedback',
      icon: <Feather name="message-circle" {...ICON} />,
      isBusy: feedback.isPending,
      // While this runs, `isPending` turns true and reaches the button as `isBusy`.
      onPress: () => feedback.mutate(service_id),
    },
  ];
}
