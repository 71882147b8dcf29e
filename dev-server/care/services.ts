import type { Service } from '../../app/core/store';

const service = (id: number, name: string, role: string): Service => ({
  id,
  name,
  role,
  default_img: `/static/images/service-${id}.png`,
  translated_name: name,
});

export const THERAPY = 1;
export const NUTRITION = 4;
export const FITNESS = 10;
export const TELECONSULTATION = 17;
export const COACHING = 28;
export const LISTENING = 30;

/** What experts offer here. */
export const services = [
  service(THERAPY, 'Therapy', 'Therapist'),
  service(NUTRITION, 'Nutrition', 'Dietitian'),
  service(FITNESS, 'Fitness', 'Fitness coach'),
  service(COACHING, 'Coaching', 'Coach'),
];

/** No expert offers these by name: one is ordered for nothing, one opens several kinds of care. */
const others = [
  service(LISTENING, 'Listener', 'Listener'),
  service(TELECONSULTATION, 'Teleconsultation', 'Specialist'),
];

export const serviceOf = (id: number): Service =>
  [...services, ...others].find((one) => one.id === id) ?? service(id, 'Care', 'Expert');
