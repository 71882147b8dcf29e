/*
 * Lists the services held in the store and opens the pathway choice for the one that is pressed.
 * Neither isProvider nor backTo is passed on, so that screen loads the catalogue for clients and
 * simply leaves after saving.
 */
import { useNavigation } from '@react-navigation/native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { typedUseSelector } from '../../core/store';
import { TitlePage } from '../TitlePage';
import { pathwayTexts } from '../texts';
import { usePathwayGate } from '../usePathwayGate';
import { ServiceList } from './ServiceList';

/** A client chooses the service whose pathways they want to change. */
export function PathwayUserService() {
  const t = usePageTexts(pathwayTexts);
  const navigation = useNavigation();
  const services = typedUseSelector((state) => state.services);
  // Called for its effect alone; the list does not depend on its result.
  usePathwayGate();
  return (
    <TitlePage title={t['available-services']} subtitle={t['choose-a-service-to-get-started']}>
      <ServiceList
        services={services}
        onServiceSelect={(serviceId) => navigation.navigate('SelectPathways', { serviceId })}
      />
    </TitlePage>
  );
}
