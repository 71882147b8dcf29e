/** What can go wrong between the app and the server. Only tests reach these switches. */
export class Faults {
  /**
   * The sockets of single people. "cut" takes no connection; "deaf" loses what the phone sends, and
   * "mute" what it should get, as a dying network does before anybody notices.
   */
  sockets = new Map<number, 'cut' | 'deaf' | 'mute'>();
  private lost: string[] = [];
  private cutters = new Set<(personId?: number) => void>();
  private rules: { path: string; act: () => Promise<Response | undefined>; left: number }[] = [];

  /** Slows down requests whose path begins so. */
  delay(path: string, milliseconds: number, times = Number.POSITIVE_INFINITY): void {
    this.wait(path, times, () => new Promise((resolve) => setTimeout(resolve, milliseconds)));
  }

  /** Holds up requests whose path begins so, until the returned function lets them go. */
  hold(path: string, times = Number.POSITIVE_INFINITY): () => void {
    let letGo = () => {};
    const held = new Promise<void>((resolve) => {
      letGo = resolve;
    });
    this.wait(path, times, () => held);
    return letGo;
  }

  /** Answers requests whose path begins so with an error. */
  fail(path: string, status = 500, body: object = {}, times = Number.POSITIVE_INFINITY): void {
    this.add(path, times, async () => Response.json(body, { status }));
  }

  /** Drops the connection of requests whose path begins so, as a bad network does. */
  cut(path = '/', times = Number.POSITIVE_INFINITY): void {
    this.add(path, times, async () => Response.error());
  }

  /** Lets the next request whose path begins so arrive, and loses its answer. */
  lose(path: string): void {
    this.lost.push(path);
  }
  loses(path: string): boolean {
    const index = this.lost.findIndex((one) => path.startsWith(one));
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

  async meet(path: string): Promise<Response | undefined> {
    for (const rule of this.rules.filter((one) => one.left > 0 && path.startsWith(one.path))) {
      rule.left -= 1;
      const response = await rule.act();
      if (response) return response;
    }
    return undefined;
  }

  private wait(path: string, times: number, until: () => Promise<void>): void {
    this.add(path, times, async () => {
      await until();
      return undefined;
    });
  }

  private add(path: string, left: number, act: () => Promise<Response | undefined>): void {
    this.rules.push({ path, left, act });
  }
}
