export interface Quota {
  taken: number;
  total: number;
}

/** What the popup that sells a plan says; each of its views reads its own fields. */
export interface PlanOffer {
  user_name?: string;
  service_name?: string;
  /** Absent where a plan has no monthly limit. */
  monthly_session?: Quota;
  total_session?: Quota;
  quelmo_plan_link?: string;
  provider_name?: string;
  is_provider_active?: boolean;
  provider_plan_link?: string;
}
