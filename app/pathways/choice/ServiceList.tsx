import Ionicons from '@expo/vector-icons/Ionicons';
import { FlatList, StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { Picture } from '../../core/platform/picture';
import { Disc } from '../../ui/Disc';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { Notice } from '../Notice';
import type { ProviderService } from '../records';
import { pathwayTexts } from '../texts';

interface Props {
  services: ProviderService[];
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
  return (
    <FlatList
      data={services}
      keyExtractor={({ id }) => String(id)}
      contentContainerStyle={styles.list}
      renderItem={({ item: service }) => (
        <Press onPress={() => onServiceSelect(service.id)} style={styles.card}>
          <Disc size={48} color={PALETTE.blue[50]}>
            <Picture
              source={{ uri: service.default_img ?? undefined }}
              contentFit="contain"
              style={styles.picture}
            />
          </Disc>
          <View style={styles.texts}>
            <BoldText size={16} color={COLORS.textColorDark}>
              {service.translated_name || service.display_name || service.name}
            </BoldText>
            {service.service_name ? (
              <DefaultText size={13} color={PALETTE.gray[500]}>
                {`${t['service-label']}: ${service.service_name}`}
              </DefaultText>
            ) : null}
          </View>
          <Ionicons name="chevron-forward" size={22} color={COLORS.textColorLight} />
        </Press>
      )}
    />
  );
}

const styles = StyleSheet.create({
  list: { gap: SPACE.md, paddingHorizontal: SPACE.lg, paddingBottom: 20 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  picture: { width: 32, height: 32 },
  texts: { flex: 1 },
});
