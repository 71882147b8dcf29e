import { useQuery } from '@tanstack/react-query';
import { sameId, typedUseSelector } from '../../core/store';
import { ServiceMenu } from '../../ui/ServiceMenu';
import { BorderLessSelect } from '../../ui/selects/BorderLessSelect';
import { getSessionServices, sessionKeys } from '../sessionApi';

interface Props {
  /** 0 stands for all services. */
  chosen: number;
  onChoose: (serviceId: number) => void;
}
const ALL = { id: 0, name: 'All' };

/** The services of the app, for clients. */
export const ClientServices = (choice: Props) => (
  <ServiceMenu services={typedUseSelector((state) => state.services)} {...choice} />
);

/** The services in which an expert has had sessions. With one alone there is nothing to choose. */
export function ExpertServices({ chosen, onChoose }: Props) {
  const { data = [] } = useQuery({
    queryKey: sessionKeys.services(),
    queryFn: getSessionServices,
  });
  const names = typedUseSelector((state) => state.services);
  const options = [ALL, ...data.map(({ id, service_name }) => ({ id, name: service_name }))];
  // A client's chat leads here also before there has been a session.
  if (!options.some(({ id }) => id === chosen)) {
    const name = names.find(({ id }) => sameId(id, chosen))?.name ?? 'This service';
    options.push({ id: chosen, name });
  }
  if (options.length < 3) return null;
  return (
    <BorderLessSelect
      value={chosen}
      options={options.map(({ id, name }) => ({ label: name, value: id }))}
      onChange={onChoose}
    />
  );
}
