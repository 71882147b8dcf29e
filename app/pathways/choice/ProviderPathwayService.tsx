/*
 * Loads the services of an expert and lets them choose one, with waiting rows until the answer is
 * there and a notice with a retry button when it fails. The choice leads to the same screen that
 * clients use, told by its parameters to act for an expert.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { Loaded } from '../../ui/Loaded';
import { Notice } from '../../ui/Notice';
import { fetchProviderServices, pathwayKeys } from '../api';
import { RowsWaiting } from '../RowsWaiting';
import { TitlePage } from '../TitlePage';
import { pathwayTexts } from '../texts';
import { ServiceList } from './ServiceList';

/** An expert chooses the service in which they want to raise their score. */
export function ProviderPathwayService() {
  const t = usePageTexts(pathwayTexts);
  const navigation = useNavigation();
  const services = useQuery({
    queryKey: pathwayKeys.providerServices(),
    queryFn: fetchProviderServices,
  });
  // isProvider makes the next screen read the experts' catalogue. backTo names the screen that it
  // returns to after saving, so the user does not land on this list again.
  const choose = (serviceId: number) =>
    navigation.navigate('SelectPathways', {
      serviceId,
      isProvider: true,
      backTo: 'ProviderPathwayActivity',
    });
  // The list is rendered just with loaded data, so its own "no services" notice means an empty
  // answer and not one still on its way.
  return (
    <TitlePage title={t['available-services']} subtitle={t['choose-a-service-to-get-started']}>
      <Loaded
        query={services}
        waiting={<RowsWaiting />}
        failed={(_, retry) => (
          <Notice
            icon="alert-circle-outline"
            title={t['unable-to-load-services']}
            text={t['check-connection-try-again']}
            tone="error"
            action={{ label: 'Retry', onPress: retry }}
          />
        )}
      >
        {(data) => <ServiceList services={data} onServiceSelect={choose} />}
      </Loaded>
    </TitlePage>
  );
}
