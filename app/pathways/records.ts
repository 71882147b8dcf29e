import { fields, flag, kind, list, maybe, number, type Read, record, text } from '../core/kinds';

/** A focus area that a user can choose. */
export const pathway = record({ id: number, name: text, description: text, img_url: text });
export type Pathway = Read<typeof pathway>;

/** What a pathway asks for, the same for everybody. */
export const activity = record({
  name: text,
  description: text,
  /** Histories show it where there is no category. */
  type: text,
  img_url: text,
  PathwayActivityCategory: maybe(record({ name: text, img_url: text })),
  engagement_point: number,
  skippable: flag,
  /** May be declined. */
  replaceable: flag,
  /** Opens by itself when the user arrives. Only the word true counts. */
  auto_open: kind(
    (value) => value === true,
    () => false,
  ),
  /** Is counted while it is done, so opening it does not complete it. */
  tracking: flag,
  /** The route that opens for it, or else the address. */
  screen: text,
  params: fields,
  url: text,
  /** "EXTERNAL": the address is meant for the system's browser. */
  navigate_type: text,
});
export type Activity = Read<typeof activity>;

const ofPerson = { id: number, completed: flag, skipped: flag, replaced: flag, activity };
/** An activity in the plan of one person. */
export const userActivity = record(ofPerson);
export type UserActivity = Read<typeof userActivity>;

/** In the history of what was done. */
const completedActivity = record({ ...ofPerson, completed_at: maybe(text), point_earned: number });
export type CompletedActivity = Read<typeof completedActivity>;

/** Whether the activity still waits to be done. */
export const isOpen = ({ completed, skipped, replaced }: UserActivity) =>
  !completed && !skipped && !replaced;

const stats = {
  total_activity: maybe(number),
  completed_activity: maybe(number),
  total_point: maybe(number),
};
const pathwayStats = record(stats);
export type PathwayStats = Read<typeof pathwayStats>;

/** What a user has chosen, and how far they are. */
export const selectedPathways = record({
  pathways: list(pathway, 'id'),
  stats: maybe(pathwayStats),
});
export type SelectedPathways = Read<typeof selectedPathways>;

/** What a service has to choose from. The corporate ones are recommended. */
export const servicePathways = record({
  corporate_pathway: list(pathway, 'id'),
  general_pathway: list(pathway, 'id'),
});
export type ServicePathways = Read<typeof servicePathways>;

export const completedPage = record({
  activities: list(completedActivity, 'activity'),
  totalRecords: number,
});
export type CompletedPage = Read<typeof completedPage>;

export const uncelebratedActivity = record({
  id: number,
  engagement_point: number,
  activity_name: text,
});
export type UncelebratedActivity = Read<typeof uncelebratedActivity>;

export const pathwayService = record({ id: number, service_name: text });
export type PathwayService = Read<typeof pathwayService>;

export const providerService = record({
  id: number,
  default_img: text,
  translated_name: text,
  display_name: text,
  name: text,
  service_name: text,
});
export type ProviderService = Read<typeof providerService>;

/** An expert's own standing. */
export const providerMetadata = record({
  services: list(pathwayService, 'id'),
  stats: maybe(record({ ...stats, provider_rank: maybe(number) })),
});
export type ProviderMetadata = Read<typeof providerMetadata>;

export const clientServices = record({
  data: list(record({ id: number, display_name: text, service_name: text }), 'id'),
  client_name: text,
});
export type ClientServices = Read<typeof clientServices>;
