interface Due {
  time: number;
  run: () => void;
}

/** A clock that jumps from one thing to the next. In between all promises settle. */
export class Clock {
  now = Date.UTC(2026, 0, 5, 10);
  private due: Due[] = [];

  /** Gives what cancels it. */
  after(ms: number, run: () => void): () => void {
    const entry = { time: this.now + Math.max(ms || 0, 0), run };
    const place = this.due.findLastIndex(({ time }) => time <= entry.time);
    this.due.splice(place + 1, 0, entry);
    return () => {
      this.due = this.due.filter((other) => other !== entry);
    };
  }

  async pass(ms: number): Promise<void> {
    const end = this.now + ms;
    await settled();
    for (let next = this.due[0]; next && next.time <= end; next = this.due[0]) {
      this.due.shift();
      this.now = next.time;
      next.run();
      await settled();
    }
    this.now = end;
  }

  /** What modules take for the time. Their timers run while `isOn`. */
  globals(isOn = () => true) {
    const now = () => this.now;
    return {
      Date: class extends Date {
        constructor(...parts: []) {
          super(...((parts.length > 0 ? parts : [now()]) as []));
        }
        static now = now;
      },
      setTimeout: (run: (...args: unknown[]) => void, ms: number, ...args: unknown[]) =>
        this.after(ms, () => isOn() && run(...args)),
      clearTimeout: (cancel?: () => void) => cancel?.(),
    };
  }
}

const settled = () => new Promise((resolve) => setImmediate(resolve));
