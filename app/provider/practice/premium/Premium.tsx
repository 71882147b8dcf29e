/*
 * Decides between the settings of a premium service and the programme that leads to becoming
 * premium. A first query brings the list of services; one of them is chosen, and a second query
 * brings the account for it. Until that account is there, the list decides which side is shown.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { messageOf } from '../../../core/http/errors';
import { ErrorFallback } from '../../../ui/ErrorFallback';
import { Loaded, NotLoaded, useFreshQuery } from '../../../ui/Loaded';
import { Page, SkeletonPage } from '../../../ui/Page';
import { BorderLessSelect } from '../../../ui/selects/BorderLessSelect';
import { Account } from './Account';
import {
  getPremiumProviderStatus,
  getPremiumStatus,
  type PremiumService,
  premiumKey,
  providerStatusKey,
} from './api';
import { Programme } from './Programme';

/**
 * Both words mean membership here; "unavailable" does not send the expert back to the programme.
 */
const isPremium = ({ premium_status }: PremiumService) =>
  premium_status === 'available' || premium_status === 'unavailable';

/** The settings of a service for which the expert is premium, otherwise the way to become it. */
export function Premium() {
  const programme = useQuery({ queryKey: premiumKey, queryFn: getPremiumStatus });
  const services = programme.data?.services ?? [];
  const premium = services.filter(isPremium);

  const [chosen, choose] = useState<number>();
  // Premium services go first, then any service at all. Setting state while rendering makes React
  // render again at once, and the check for undefined keeps it from looping. With no services
  // nothing is chosen and the account query stays off.
  const first = premium[0] ?? services[0];
  // A later answer moves nobody to another service.
  if (chosen === undefined && first) choose(first.service_id);

  // The id is part of the key, so each service has its own cached account.
  const account = useQuery({
    queryKey: [...providerStatusKey, chosen],
    queryFn: () => getPremiumProviderStatus(chosen),
    enabled: chosen !== undefined,
  });
  useFreshQuery(account);
  // Because of ??, an account that says false overrules the list; the list counts only while
  // is_premium is undefined.
  const isMember =
    account.data?.is_premium ?? premium.some(({ service_id }) => service_id === chosen);

  return (
    <Page
      title={isMember || !programme.data ? 'Premium Provider' : 'Become Premium Provider'}
      // Whole beside the choice, also on a small phone.
      size={18}
      choice={
        premium.length > 1 && (
          <BorderLessSelect
            options={premium.map(({ service_name, service_id }) => ({
              label: service_name,
              value: service_id,
            }))}
            value={chosen}
            onChange={choose}
          />
        )
      }
    >
      <Loaded
        query={programme}
        waiting={<SkeletonPage />}
        failed={failed('Failed to load premium status')}
      >
        {(status) => {
          if (!isMember) return <Programme status={status} />;
          // A member whose account is not there yet sees the skeleton or the failure. The check on
          // chosen also narrows it to a number for Account.
          if (!account.data || chosen === undefined) {
            const otherwise = 'Failed to load premium provider status';
            return (
              <NotLoaded query={account} waiting={<SkeletonPage />} failed={failed(otherwise)} />
            );
          }
          // What was typed for one service must not be saved for another.
          return <Account key={chosen} serviceId={chosen} status={account.data} />;
        }}
      </Loaded>
    </Page>
  );
}

/**
 * Takes the fallback message first and returns the function that draws the failure, so both
 * queries share one error screen with their own wording.
 */
const failed = (otherwise: string) => (error: Error, retry: () => void) => (
  <ErrorFallback message={messageOf(error, otherwise)} error={error} action={{ action: retry }} />
);
