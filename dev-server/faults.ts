/**
 * The requests that a fault is for: all whose path begins so ("/journal"), or only those with that method,
 * too ("POST /journal"). A fault for one request names it, or a read that comes first meets it instead.
 */
type Requests = `${'' | `${string} `}/${string}`;

const isAmong = (requests: Requests, request: string) =>
  request.slice(requests.startsWith('/') ? request.indexOf('/') : 0).startsWith(requests);

/** What can go wrong between the app and the server. Only tests reach these switches. */
export class Faults {
  /**
   * The sockets of single people. "cut" takes no connection; "deaf" loses what the phone sends, and
   * "mute" what it should get, as a dying network does before anybody notices.
   */
  sockets = new Map<number, 'cut' | 'deaf' | 'mute'>();
  /** What the app is told in place of a record or a list, as another server may send it: also a `Response`. */
  alter?: (request: string, answer: unknown) => unknown;
  /** How many requests have arrived and are held up. */
  held = 0;
  private lost: Requests[] = [];
  private cutters = new Set<(personId?: number) => void>();
  private rules: { requests: Requests; act: () => Promise<Response | undefined>; left: number }[] =
    [];

  /** Slows down requests. */
  delay(requests: Requests, milliseconds: number, times = Number.POSITIVE_INFINITY): void {
    this.wait(requests, times, () => new Promise((resolve) => setTimeout(resolve, milliseconds)));
  }

  /** Holds up requests until the returned function lets them go. */
  hold(requests: Requests, times = Number.POSITIVE_INFINITY): () => void {
    let letGo = () => {};
    const isOver = new Promise<void>((resolve) => {
      letGo = resolve;
    });
    this.wait(requests, times, async () => {
      this.held += 1;
      await isOver;
      this.held -= 1;
    });
    return letGo;
  }

  /** Answers requests with an error. */
  fail(
    requests: Requests,
    status = 500,
    body: object = {},
    times = Number.POSITIVE_INFINITY,
  ): void {
    this.add(requests, times, async () => Response.json(body, { status }));
  }

  /** Drops the connection of requests, as a bad network does. After a single one a browser would try again by itself. */
  cut(requests: Requests = '/'): void {
    this.add(requests, Number.POSITIVE_INFINITY, async () => Response.error());
  }

  /** Lets the next of these requests arrive, and loses its answer. */
  lose(requests: Requests): void {
    this.lost.push(requests);
  }
  loses(request: string): boolean {
    const index = this.lost.findIndex((one) => isAmong(one, request));
    if (index >= 0) this.lost.splice(index, 1);
    return index >= 0;
  }

  /** Breaks the sockets of one person, or of all. They come back by themselves. */
  cutSockets(personId?: number): void {
    for (const cut of this.cutters) cut(personId);
  }

  /** For what keeps sockets. */
  onCut(cut: (personId?: number) => void): () => void {
    this.cutters.add(cut);
    return () => void this.cutters.delete(cut);
  }

  restore(): void {
    this.rules = [];
    this.lost = [];
    this.sockets.clear();
  }

  async meet(request: string): Promise<Response | undefined> {
    for (const rule of this.rules.filter((one) => one.left > 0 && isAmong(one.requests, request))) {
      rule.left -= 1;
      const response = await rule.act();
      if (response) return response;
    }
    return undefined;
  }

  private wait(requests: Requests, times: number, until: () => Promise<void>): void {
    this.add(requests, times, async () => {
      await until();
      return undefined;
    });
  }

  private add(requests: Requests, left: number, act: () => Promise<Response | undefined>): void {
    this.rules.push({ requests, left, act });
  }
}
