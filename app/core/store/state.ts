import type { Day } from '../dates/day';
import type { DayRecord } from '../dates/monthStrip';
import type {
  ActiveService,
  AiService,
  ChatRoom,
  ChatUser,
  RoomMessages,
  SupportAgent,
  SupportChannel,
} from './chatRecords';
import type { AppConfig, LanguagePref, PlanOrder, Service, Tile, User } from './records';

/** A food picked for a day but not yet tracked on the server. */
export interface UntrackedMeal {
  food_id: number;
  name: string;
  serving_id: number;
  quantity: number;
  /** The meal type in lower case. */
  type_id: string;
  date: Day;
}

/** The day whose meals show. */
export interface MealDay extends DayRecord {
  /** It was today when it was chosen, so it goes on with the calendar. */
  isToday?: boolean;
}

/** All state that belongs to no single screen. Nothing of it is kept on the phone. */
export interface StoreState {
  /** The access token; signed in means that there is one. */
  token: string | null;
  /** The token that the session began with. It names the session while its token is renewed. */
  session: string | null;
  user: Partial<User> | null;
  /** The route on top of the main navigator, for pushes that arrive in the foreground. */
  currentRoute: { name: string; params?: object } | null;
  language: LanguagePref;
  chat: {
    rooms: ChatRoom[];
    /** One list a room, each newest first. */
    messages: RoomMessages[];
    users: ChatUser[];
    activeServices: ActiveService[];
  };
  mealTracker: {
    untracked: UntrackedMeal[];
    /** Nothing stands for today. */
    selectedDate: MealDay | null;
  };
  dietPlanner: { DietPlannerSelectedDate: string };
  subs: PlanOrder[];
  tiles: Tile[];
  services: Service[];
  ai_services: AiService[];
  support: SupportChannel[];
  supportUsers: SupportAgent[];
  appConfig: AppConfig & Required<Pick<AppConfig, 'pathwayEnabled' | 'trackers'>>;
}

/** Built once a run; the store starts from it and returns to it when the session ends. */
export const initialState: StoreState = {
  token: null,
  session: null,
  user: null,
  currentRoute: null,
  language: { display: 'English', prefix: 'en' },
  chat: { rooms: [], messages: [], users: [], activeServices: [] },
  mealTracker: { untracked: [], selectedDate: null },
  dietPlanner: { DietPlannerSelectedDate: new Date().toISOString().slice(0, 10) },
  subs: [],
  tiles: [],
  services: [],
  ai_services: [],
  support: [],
  supportUsers: [],
  appConfig: { pathwayEnabled: false, trackers: [] },
};
