/*
 * Shows services as cards and reports the id of the one pressed, leaving it to the caller where
 * that leads. It takes them ready loaded and does no fetching; an empty array gives a notice in
 * place of the list.
 */
import { FlatList, StyleSheet } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { Picture } from '../../core/platform/picture';
import { Disc } from '../../ui/Disc';
import { LeadCard } from '../../ui/LeadCard';
import { Notice } from '../../ui/Notice';
import { PALETTE, SPACE } from '../../ui/theme';
import type { ProviderService } from '../records';
import { pathwayTexts } from '../texts';

interface Props {
  /**
   * Just the id and the picture are required, so that records with fewer fields than a
   * ProviderService fit as well. All names are therefore optional here.
   */
  services: (Pick<ProviderService, 'id' | 'default_img'> & Partial<ProviderService>)[];
  onServiceSelect: (serviceId: number) => void;
}

/** Services to choose one from. */
export function ServiceList({ services, onServiceSelect }: Props) {
  const t = usePageTexts(pathwayTexts);
  if (services.length === 0) {
    return (
      <Notice
        icon="list-outline"
        title={t['no-services-available']}
        text={t['services-will-appear-here']}
      />
    );
  }
  // The title takes the first name that is not empty: translated, then display, then plain. The
  // fallbacks use || because an empty text must be passed over like a missing one. Without a
  // picture the coloured disc stays, so the titles keep their line.
  return (
    <FlatList
      data={services}
      keyExtractor={({ id }) => String(id)}
      contentContainerStyle={styles.list}
      renderItem={({ item: service }) => (
        <LeadCard
          icon={
            <Disc size={48} color={PALETTE.blue[50]}>
              {service.default_img ? (
                <Picture
                  source={{ uri: service.default_img }}
                  contentFit="contain"
                  style={styles.picture}
                />
              ) : null}
            </Disc>
          }
          title={service.translated_name || service.display_name || service.name || ''}
          text={service.service_name ? `${t['service-label']}: ${service.service_name}` : undefined}
          onPress={() => onServiceSelect(service.id)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  list: { gap: SPACE.md, paddingHorizontal: SPACE.lg, paddingBottom: 20 },
  picture: { width: 32, height: 32 },
});
