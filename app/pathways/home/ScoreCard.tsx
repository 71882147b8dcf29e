/*
 * Shows an expert a card that leads to their pathway, and loads their activities behind it. The
 * card draws nothing from that list, which only feeds the automatic opening of a featured
 * activity, so it looks the same while the list loads or after it has failed.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { Lucide } from '../../icons/lucide';
import { LeadCard } from '../../ui/LeadCard';
import { PALETTE } from '../../ui/theme';
import {
  fetchProviderServiceActivities,
  pathwayKeys,
  updateProviderPathwaySubscription,
} from '../api';
import { useFeaturedActivity } from '../featured/useFeaturedActivity';
import { pathwayTexts } from '../texts';
import { useDaily } from '../useDaily';

export interface Props {
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Leads an expert to the pathway that raises their score. */
export function ScoreCard({ onPress, containerStyle }: Props) {
  const t = usePageTexts(pathwayTexts);
  // The server then looks which pathways the expert has by now. The card works without it.
  useEffect(() => void updateProviderPathwaySubscription().catch(() => {}), []);
  const own = useQuery({
    queryKey: pathwayKeys.providerActivities(),
    queryFn: () => fetchProviderServiceActivities(),
  });
  useDaily(own);
  // Until the list has arrived this is undefined, and the hook then opens nothing. It runs again
  // when the data changes.
  useFeaturedActivity(own.data);
  return (
    <LeadCard
      icon={<Lucide name="clipboard-list" size={26} color="white" />}
      tileColor={PALETTE.blue[600]}
      title={t['boost-profile-get-more-clients']}
      text={t['steps-increase-visibility']}
      onPress={onPress}
      style={containerStyle}
    />
  );
}
