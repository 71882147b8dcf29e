import { productionApiHost, signOnReturn } from '../config/servers';

/** What a link or a notification leads to. */
export interface RouteTarget {
  route: string;
  params?: object;
  /** The only one in which it opens, when it tells something of its user. */
  session?: string | null;
}

/** Query values as they stand, without percent-decoding; a later one of the same name wins. */
export function parseSearchParams(text: string): Record<string, string> {
  const pairs = text.replace(/^\?/, '').split('&');
  return Object.fromEntries(
    pairs
      .map((pair) => pair.split('='))
      .flatMap(([name, value = '']) => (name ? [[name, value]] : [])),
  );
}

/** A value of a link as it is meant. Links may hold it encoded or not. */
export function fromLink(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    // It holds a "%" of its own.
    return value;
  }
}

/** The screen that an address opens. Addresses that lead nowhere open the home. */
export async function parseUrl(url: string): Promise<RouteTarget> {
  const fit = /^[a-z][a-z0-9+.-]*:\/\/([^/?#]+)([^?#]*)(?:\?([^#]*))?$/i.exec(url);
  const home = { route: 'Home' };
  if (!fit) return home;
  const [, domain = '', path = '', search = ''] = fit;
  const params = parseSearchParams(search);
  const [, , second, third] = path.split('/').map((part) => fromLink(part) || undefined);
  const has = (text: string) => path.includes(text);

  // The order matters: a path that names both a chat and a session is a chat link.
  if (has('chat')) {
    if (has('invite')) return { route: 'ChatInvite', params: { inviteId: third } };
    const room_id = Number.parseInt(params.roomId ?? '', 10);
    return Number.isNaN(room_id) ? { route: 'Chat' } : { route: 'ChatBox', params: { room_id } };
  }
  if (has('session')) return { route: 'JoinSession', params: { uuid: second } };
  if (has('challenge')) {
    return has('invite')
      ? { route: 'ChallengeInvite', params: { token: third } }
      : { route: 'ChallengeHome' };
  }
  if (has('assessments')) {
    if (!second || !third) return home;
    const params = { corp_activity_id: Number(second), assessment_name: third };
    return { route: 'Assessment', params };
  }
  if (has('appointments')) {
    return second ? { route: 'AppointmentView', params: { appointmentID: Number(second) } } : home;
  }
  if (has('magic-link')) {
    return params.token
      ? { route: 'MagicLink', params: { token: params.token } }
      : { route: 'Welcome' };
  }
  if (has('payment-success')) return { route: 'PaymentSuccess' };
  if (path === '/register/partner-user') {
    return { route: 'RegisterForm', params: { auth_token: params.token } };
  }
  const isApiHost = domain === productionApiHost;
  if (isApiHost || has('/saml/sso')) {
    return {
      route: 'SSO',
      params: {
        code: params.code,
        is_sso: isApiHost,
        sso_url: url,
        sso_redirect_url: signOnReturn,
      },
    };
  }
  return home;
}
