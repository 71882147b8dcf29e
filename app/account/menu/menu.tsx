/*
 * Holds the account menu as data, sections of rows with a token, an icon and a navigation target,
 * and filters it by the server's switches. The tokens stand for texts that the screen looks up,
 * and the targets are plain objects that nothing here follows, so a row can be moved without
 * touching the screen that draws it. `menuFor` builds new section objects and leaves the constant
 * list as it is; the legal links are a separate list that no switch affects.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import Entypo from '@expo/vector-icons/Entypo';
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ReactElement } from 'react';
import { sites } from '../../core/config/servers';
import type { Target } from '../../core/navigation/route';
import type { AppConfig } from '../../core/store';
import type { AccountMenuToken } from '../texts';

interface MenuRow {
  token: AccountMenuToken;
  icon: ReactElement;
  opens: Target;
  /** The server's switch, which hides the row when it is off. */
  needs?: 'buyPlanEnabled' | 'referEarnEnabled';
}
interface MenuSection {
  token: AccountMenuToken;
  rows: MenuRow[];
}

/**
 * Spread into each icon of the menu, so that they share one size and colour.
 */
const look = { size: 17, color: 'black' };
/**
 * Takes a path such as '/billing' for the `WebApp` screen, whereas `page` takes a full address for
 * `WebView`.
 */
const webApp = (path: string): Target => ({ screen: 'WebApp', params: { path } });
const page = (url: string): Target => ({ screen: 'WebView', params: { url } });

/**
 * The order here is the order on the screen. The test picks the billing section by its index, so a
 * section put before it breaks that test. A section whose rows were all filtered out would still
 * show its title; as it stands, each has at least one row without `needs`.
 */
const PROFILE_MENU: MenuSection[] = [
  {
    token: 'account',
    rows: [
      {
        token: 'insights',
        icon: <Entypo name="line-graph" {...look} />,
        opens: webApp('/insights'),
      },
      {
        token: 'appointments',
        icon: <Ionicons name="calendar-outline" {...look} />,
        opens: { screen: 'Sessions' },
      },
      {
        token: 'language',
        icon: <Ionicons name="language" {...look} />,
        opens: { screen: 'Language' },
      },
    ],
  },
  {
    token: 'subscription-billing',
    rows: [
      {
        token: 'billing',
        icon: <Ionicons name="cash-outline" {...look} />,
        opens: webApp('/billing'),
      },
      {
        token: 'buy-plan',
        icon: <Entypo name="credit-card" {...look} />,
        opens: webApp('/plans/all'),
        needs: 'buyPlanEnabled',
      },
      {
        token: 'invite-code',
        icon: <MaterialIcons name="corporate-fare" {...look} />,
        opens: webApp('/corporate-invite'),
      },
      {
        token: 'refer-a-friend',
        icon: <AntDesign name="share-alt" {...look} />,
        opens: webApp('/refer-earn'),
        needs: 'referEarnEnabled',
      },
    ],
  },
  {
    token: 'actions',
    rows: [
      {
        token: 'support',
        icon: <AntDesign name="question-circle" {...look} />,
        opens: webApp('/support'),
      },
      {
        token: 'feedback',
        icon: <MaterialIcons name="feedback" {...look} />,
        opens: page(`${sites.appContent}/feedback/`),
      },
      {
        token: 'logout',
        icon: <Feather name="log-out" {...look} />,
        opens: { screen: 'ConfirmLogout' },
      },
    ],
  },
  {
    token: 'danger-zone',
    rows: [
      {
        token: 'delete-account',
        icon: <Ionicons name="person-remove" {...look} />,
        opens: { screen: 'DeleteAccount' },
      },
    ],
  },
];

/** The account menu. A switch that the server does not send counts as on. */
export const menuFor = (config: Partial<AppConfig> | undefined): MenuSection[] =>
  PROFILE_MENU.map((section) => ({
    ...section,
    rows: section.rows.filter(({ needs }) => !needs || config?.[needs] !== false),
  }));

/**
 * `Profile` draws these in its footer in this order, without icons.
 */
export const legalPages: { token: AccountMenuToken; opens: Target }[] = [
  { token: 'terms', opens: page(`${sites.content}/terms-conditions-1/`) },
  { token: 'privacy-policy', opens: page(`${sites.content}/privacy-policy/`) },
  { token: 'refunds', opens: page(`${sites.content}/refund-policy/`) },
];
