export interface Membership {
  id: number;
  userId: number;
  isAdmin: boolean;
  teamId?: number;
  /** What somebody without an account adds on a usual day. */
  pace?: number;
}

export interface Team {
  id: number;
  name: string;
  desc: string;
  img: string;
  roomId: number;
  token: string;
}

/** Those who compete each day, and those who add up. */
export const STREAK = 1;
export const TOTAL = 2;

export interface Challenge {
  id: number;
  name: string;
  desc: string;
  img: string;
  start: number;
  end: number;
  /** For each day. */
  target: number;
  tracker: number;
  mode: number;
  /** The company whose people may join; everybody when absent. */
  company?: string;
  isPrivate: boolean;
  limit: number;
  countsManual: boolean;
  roomId: number;
  token: string;
  members: Membership[];
  teams: Team[];
}
