/*
 * Lists the fields in which a client can consult somebody from afar, with the specialist and chat
 * room where there is a plan for that service. The first route picks the fields open to the caller
 * and completes each from the caller's plans, while the second names all of them to anybody.
 */
import type { TeleconsultationService } from '../../app/homes/teleconsultation/api';
import type { Api } from '../api.ts';
import { planOf } from '../care/orders.ts';
import { COACHING, FITNESS, NUTRITION, TELECONSULTATION, THERAPY } from '../care/services.ts';
import type { Person } from '../people.ts';
import type { World } from '../world.ts';
import { roomBetween } from './chatWorld.ts';

const MAYA = 1;

/** Whom clients consult from afar, by the service in which these experts work. */
const SPECIALITIES = [
  { id: THERAPY, name: 'Psychiatry', picture: 'mind', heldBy: [MAYA] },
  { id: NUTRITION, name: 'Clinical Nutrition', picture: 'nutrition', heldBy: [MAYA] },
  { id: COACHING, name: 'Occupational Health', picture: 'work', heldBy: [MAYA] },
  { id: FITNESS, name: 'Sports Medicine', picture: 'sport', heldBy: [] as number[] },
];

/** With the specialist whom the client has for it already. */
function serviceFor(
  world: World,
  me: Person,
  { id, name, picture }: (typeof SPECIALITIES)[number],
): TeleconsultationService {
  const plan = planOf(world, me.id, id);
  // Without a plan there is nobody to share a room with, so the search for one is skipped.
  const room = plan && roomBetween(world, { ...plan, client_id: me.id });
  // Spreading undefined adds nothing, so provider_id and room_id appear together or not at all.
  return {
    id,
    name,
    image: `/static/images/speciality-${picture}.png`,
    ...(room && { provider_id: plan.provider_id, room_id: room.id }),
  };
}

export function teleconsultation(api: Api): void {
  api.on('GET /user/teleconsultation', ({ me, world }) => {
    // A plan for teleconsultation itself opens all four fields. Without it, person 1 gets the
    // three that list her, and others get an empty list.
    const hasAll = planOf(world, me.id, TELECONSULTATION) !== undefined;
    return SPECIALITIES.filter(({ heldBy }) => hasAll || heldBy.includes(me.id)).map((one) =>
      serviceFor(world, me, one),
    );
  });
  api.on('GET /user/teleconsultation/all', () =>
    SPECIALITIES.map(({ id, name }) => ({ id, name })),
  );
}
