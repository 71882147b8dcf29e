/** A session that has begun, or an appointment that begins soon or has begun. */
export interface UserUpdate {
  type: 'session' | 'appointment';
  /** "video", "audio" or "chat" */
  session_type?: string;
  uuid?: string;
  chat_room_id?: number;
  /** The expert. */
  provider?: { name: string; img?: string } | null;
  /** When an appointment begins. */
  time?: string;
}

export interface CorporateInfo {
  /** Takes the place of the user's own picture. */
  image?: string;
}
