/*
 * Holds the catalogue of services and finds one by its id. Each entry is built by the same helper,
 * which can borrow another service's picture: diabetes care, 2, shows service-4.png. Only the
 * first list is exported; the second is reached through serviceOf alone.
 */
import type { Service } from '../../app/core/store';

/** `like` is the service whose picture it shares. */
const service = (id: number, name: string, role: string, like = id): Service => ({
  id,
  name,
  role,
  default_img: `/static/images/service-${like}.png`,
  translated_name: name,
});

/**
 * These constants must stand above the two lists, which read them while the module loads.
 */
export const THERAPY = 1;
export const NUTRITION = 4;
export const FITNESS = 10;
export const TELECONSULTATION = 17;
export const COACHING = 28;
export const LISTENING = 30;
export const DIABETES = 2;
export const YOGA = 3;
export const PHYSIO = 5;
export const WOMEN = 6;
export const HYPERTENSION = 11;
export const SUBSTANCES = 15;
export const COUPLES = 23;
export const PRIDE = 31;
export const OCD = 32;
export const FINANCE = 40;

/** What experts offer here. */
export const services = [
  service(THERAPY, 'Therapy', 'Therapist'),
  service(NUTRITION, 'Nutrition', 'Dietitian'),
  service(FITNESS, 'Fitness', 'Fitness coach'),
  service(COACHING, 'Coaching', 'Coach'),
];

/** No expert offers these by name: they are ordered for nothing, open several kinds of care, or have an edition. */
const others = [
  service(LISTENING, 'Listener', 'Listener'),
  service(TELECONSULTATION, 'Teleconsultation', 'Specialist'),
  service(DIABETES, 'Diabetes care', 'Diabetes coach', NUTRITION),
  service(YOGA, 'Yoga', 'Yoga teacher', FITNESS),
  service(PHYSIO, 'Physiotherapy', 'Physiotherapist', FITNESS),
  service(WOMEN, 'Women’s wellness', 'Women’s health coach', LISTENING),
  service(HYPERTENSION, 'Blood pressure care', 'Heart coach', NUTRITION),
  service(SUBSTANCES, 'Substance use', 'Recovery coach', LISTENING),
  service(COUPLES, 'Couples therapy', 'Couples therapist', THERAPY),
  service(PRIDE, 'LGBTQ+ care', 'LGBTQ+ therapist', LISTENING),
  service(OCD, 'OCD care', 'OCD therapist', THERAPY),
  service(FINANCE, 'Financial wellbeing', 'Financial coach', COACHING),
];

/**
 * Never gives undefined: an id in neither list, such as 55, gets a new entry called 'Care' with
 * the role 'Expert' and the picture path service-55.png. Known ids give the shared object itself,
 * so changing a result would change it for everybody.
 */
export const serviceOf = (id: number): Service =>
  [...services, ...others].find((one) => one.id === id) ?? service(id, 'Care', 'Expert');
