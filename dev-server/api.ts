import type { Sent } from '../app/core/kinds';
import type { Person } from './people.ts';
import { Refusal, refuse } from './refusal.ts';
import { type Check, misfit, type Shape, type Shaped } from './shape.ts';
import type { Session, World } from './world.ts';

/** The ":names" of a route. */
type Names<Route extends string> = Route extends `${string}:${infer Name}/${infer Rest}`
  ? Name | Names<Rest>
  : Route extends `${string}:${infer Name}*`
    ? Name
    : Route extends `${string}:${infer Name}`
      ? Name
      : never;

/** What a handler gets. */
export interface Call<Body = undefined, Route extends string = string> {
  world: World;
  body: Body;
  /** The values of the path's ":names", decoded. A last ":name*" stands for all that follows. */
  params: Record<Names<Route>, string>;
  query: Record<string, string | undefined>;
  /** The application identifier of the app that asks. */
  application: string;
  token: string;
  /** For forms with files: `await request.formData()`. */
  request: Request;
  cookies: Record<string, string | undefined>;
  /** `more` is what else the cookie says: "; Domain=…". */
  setCookie(name: string, value: string, more?: string): void;
}
/** Who asks, where only signed-in people may. */
export interface SignedIn {
  me: Person;
}
type Answer = object | null | Promise<object | null>;

/** The answer of an endpoint whose status is all that counts. */
export const done = {};

/**
 * What one of the app's own functions is answered, for handlers whose answer has no name of its own:
 * `(): AnswerTo<typeof getUpdates> => …`
 */
export type AnswerTo<Asks extends (...input: never[]) => unknown> = NonNullable<
  Sent<Awaited<ReturnType<Asks>>>
>;

/** What the JSON body must be: a record of these fields, or whatever a check takes. */
type Expected = Shape | Check<unknown>;
type Handler = (call: Call<never> & SignedIn) => Answer;

interface Endpoint {
  method: string;
  pattern: RegExp;
  names: string[];
  expected?: Expected;
  isOpen: boolean;
  handler: Handler;
}

interface Register<Who> {
  /** Without a body, or with a form that the handler reads itself. */
  <R extends string>(route: R, handler: (call: Call<undefined, R> & Who) => Answer): void;
  /** With the JSON body that it expects; any other is refused with 400. */
  <R extends string, T>(
    route: R,
    check: Check<T>,
    handler: (call: Call<T, R> & Who) => Answer,
  ): void;
  <R extends string, S extends Shape>(
    route: R,
    shape: S,
    handler: (call: Call<Shaped<S>, R> & Who) => Answer,
  ): void;
}
type Rest = [Handler] | [Expected, Handler];

/**
 * The endpoints. A feature adds its own:
 * `on('POST /journal', { text: filled }, ({ me, world, body }) => …)`
 */
export class Api {
  private endpoints: Endpoint[] = [];

  /** An endpoint for signed-in people. */
  on: Register<SignedIn> = (route: string, ...rest: Rest) => this.add(route, false, rest);
  /** An endpoint that anybody may call. */
  open: Register<object> = (route: string, ...rest: Rest) => this.add(route, true, rest);

  private add(route: string, isOpen: boolean, rest: Rest): void {
    const [method = '', path = ''] = route.split(' ');
    const names = [...path.matchAll(/:(\w+)/g)].map(([, name]) => name as string);
    const source = path
      .replaceAll('.', '\\.')
      .replace(/:\w+(\*?)/g, (_, rest) => (rest ? '(.*)' : '([^/]+)'));
    const pattern = new RegExp(`^${source}$`);
    const taken = this.endpoints.some(
      (e) => e.method === method && String(e.pattern) === String(pattern),
    );
    if (taken) throw new Error(`Two handlers for ${route}`);
    const [expected, handler] = rest.length === 2 ? rest : [undefined, ...rest];
    this.endpoints.push({ method, pattern, names, expected, isOpen, handler });
  }

  /** Answers a request, or gives nothing when no endpoint has its path. */
  async answer(request: Request, world: World): Promise<Response | undefined> {
    const url = new URL(request.url);
    const matching = this.endpoints
      .filter(({ method }) => method === request.method)
      .map((endpoint) => ({ endpoint, match: endpoint.pattern.exec(url.pathname) }))
      .filter(({ match }) => match)
      .sort((a, b) => vagueness(a.endpoint) - vagueness(b.endpoint))[0];
    if (!matching?.match) return undefined;
    const { endpoint, match } = matching;
    const headers = new Headers();
    try {
      const token = request.headers.get('x-auth-token') ?? '';
      const me = endpoint.isOpen ? (undefined as never) : seen(world.whoHas(token), request).person;
      const call: Call<unknown> & SignedIn = {
        world,
        me,
        token,
        request,
        params: Object.fromEntries(
          endpoint.names.map((name, i) => [name, decodeURIComponent(match[i + 1] ?? '')]),
        ),
        query: Object.fromEntries(url.searchParams),
        application: request.headers.get('application') ?? '',
        body: await readBody(request, endpoint.expected),
        cookies: cookiesOf(request),
        setCookie: (name, value, more = '') =>
          headers.append('set-cookie', `${name}=${value}; Path=/; HttpOnly${more}`),
      };
      const answer = await endpoint.handler(call as never);
      if (answer === undefined) throw new Error('The handler gave no answer');
      if (answer instanceof Response && answer.type === 'error') return answer;
      if (answer instanceof Response) {
        const { body, status } = answer;
        return new Response(body, { status, headers: [...answer.headers, ...headers] });
      }
      return Response.json(answer, { headers });
    } catch (error) {
      if (error instanceof Refusal) return Response.json(error.body, { status: error.status });
      console.error(`  ${request.method} ${url.pathname} failed:`, error);
      return Response.json({ message: 'The local server failed' }, { status: 500 });
    }
  }
}

function cookiesOf({ headers }: Request): Record<string, string> {
  const pairs = headers.get('cookie')?.matchAll(/([^=; ]+)=([^;]*)/g) ?? [];
  return Object.fromEntries([...pairs].map(([, name, value]) => [name, value]));
}

/** "/chat/provider" is meant before "/chat/:roomId", and both before "/chat/:path*". */
const vagueness = ({ names, pattern }: Endpoint) =>
  names.length + (pattern.source.includes('(.*)') ? 100 : 0);

/** Notes which phone asks, and when, for the list of sessions. */
const seen = (session: Session, { headers }: Request) =>
  Object.assign(session, { device: headers.get('device') ?? '', lastActive: Date.now() });

async function readBody(request: Request, expected?: Expected): Promise<unknown> {
  const isJson = request.headers.get('content-type') === 'application/json';
  if (!expected) {
    // What no handler looks at would pass for stored.
    if (isJson && (await request.clone().text()))
      throw refuse(400, 'Bad request: no body expected');
    return undefined;
  }
  const body = await request.json().catch(() => undefined);
  const wrong =
    typeof expected === 'function'
      ? !expected(body) && 'the body is of the wrong kind'
      : misfit(expected, body);
  if (wrong) throw refuse(400, `Bad request: ${wrong}`);
  return body;
}
