/** A focus area that a user can choose. */
export interface Pathway {
  id: number;
  name: string;
  description?: string | null;
  img_url?: string | null;
}

/** What a pathway asks for, the same for everybody. */
export interface Activity {
  name: string;
  description?: string | null;
  /** Histories show it where there is no category. */
  type?: string;
  img_url?: string | null;
  PathwayActivityCategory?: { name: string; img_url?: string | null } | null;
  engagement_point?: number;
  skippable?: boolean;
  /** Whoever is not interested may decline it. */
  replaceable?: boolean;
  /** Opens by itself when the user arrives. */
  auto_open?: boolean;
  /** Is counted while it is done, so opening it does not complete it. */
  tracking?: boolean;
  /** The route that opens for it, or else the address. */
  screen?: string | null;
  params?: object | null;
  url?: string | null;
  /** "EXTERNAL": the address is meant for the system's browser. */
  navigate_type?: string | null;
}

/** An activity in the plan of one person. */
export interface UserActivity {
  id: number;
  completed: boolean;
  skipped: boolean;
  replaced: boolean;
  activity: Activity;
}

/** In the history of what was done. */
export interface CompletedActivity extends UserActivity {
  completed_at?: string | null;
  point_earned?: number;
}

/** Whether the activity still waits to be done. */
export const isOpen = ({ completed, skipped, replaced }: UserActivity) =>
  !completed && !skipped && !replaced;

export interface PathwayStats {
  total_activity: number;
  completed_activity: number;
  total_point: number;
}

/** What a user has chosen, and how far they are. */
export interface SelectedPathways {
  pathways: Pathway[];
  stats?: PathwayStats;
}

/** What a service has to choose from. The corporate ones are recommended. */
export interface ServicePathways {
  corporate_pathway: Pathway[];
  general_pathway: Pathway[];
}

export interface CompletedPage {
  activities: CompletedActivity[];
  totalRecords: number;
}

export interface UncelebratedActivity {
  id: number;
  engagement_point?: number;
  activity_name?: string;
}

export interface PathwayService {
  id: number;
  service_name: string;
}

export interface ProviderService {
  id: number;
  default_img?: string | null;
  translated_name?: string | null;
  display_name?: string | null;
  name?: string | null;
  service_name?: string | null;
}

/** An expert's own standing. */
export interface ProviderMetadata {
  services: PathwayService[];
  stats?: PathwayStats & { provider_rank?: number | null };
}

export interface ClientServices {
  data: { id: number; display_name?: string | null; service_name: string }[];
  client_name: string;
}
