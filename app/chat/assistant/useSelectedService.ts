/*
 * Picks the assistant in use and remembers it. The list and the stored choice arrive separately,
 * so each render picks from what is there, and an effect then writes the pick back to state and
 * storage.
 */
import { useEffect, useState } from 'react';
import { STORAGE } from '../../core/config/constants/storage';
import { storage } from '../../core/platform/storage';
import { type AiService, type Id, sameId, typedUseSelector } from '../../core/store';

/** The assistant that is asked for, else the one chosen last, else the first. */
export function useSelectedService(serviceId?: Id): AiService | undefined {
  const services = typedUseSelector((state) => state.ai_services) ?? [];
  const byId = (id?: Id) =>
    id === undefined ? undefined : services.find((one) => sameId(one.id, id));
  /** Nothing while it is being read. */
  const [lastId, setLastId] = useState<Id | null>();
  useEffect(() => {
    void storage
      .get<AiService>(STORAGE.selectedAiAssistantService)
      .catch(() => null)
      .then((service) => setLastId(service?.id ?? null));
  }, []);

  const asked = byId(serviceId);
  // With services 3 and 5 and a stored 5, this is undefined until the read ends, then 5. A stored
  // 9 that has left the list gives 3.
  const selected =
    asked ?? (lastId === undefined ? undefined : (byId(lastId ?? undefined) ?? services[0]));
  useEffect(() => {
    if (!selected) return;
    setLastId(selected.id);
    storage.set(STORAGE.selectedAiAssistantService, selected).catch(() => {});
  }, [selected]);
  return selected;
}
