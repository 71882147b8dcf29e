import { relative } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import type {
  FullConfig,
  Reporter,
  Suite,
  TestCase,
  TestError,
  TestResult,
} from '@playwright/test/reporter';

const isTerminal = process.stdout.isTTY === true;
/** Where a line cannot renew itself, one comes now and then. */
const PAUSE_MS = 30_000;

/** Tells each failure at once, and meanwhile how far it is. */
export default class Progress implements Reporter {
  private count = 0;
  private all = 0;
  private failed: string[] = [];
  private told = Date.now();

  onBegin(_: FullConfig, suite: Suite): void {
    this.all = suite.allTests().length;
  }

  onTestEnd(
    { expectedStatus, location, title }: TestCase,
    { attachments, errors, status, stderr }: TestResult,
  ): void {
    this.count += 1;
    if (status !== expectedStatus) {
      const place = `${relative(process.cwd(), location.file)}:${location.line}`;
      this.failed.push(`${place} ${title}`);
      this.print(`✗ ${place} ${title}`);
      errors.forEach(this.onError, this);
      // What the local server and the page had to say is mostly the cause.
      for (const text of new Set(stderr.map(String))) this.print(text.trimEnd());
      for (const { name, path = '' } of attachments)
        if (name !== 'error-context') this.print(`  ${relative(process.cwd(), path)}`);
    }
    const far = `  stories: ${this.count} of ${this.all}, ${this.failed.length} failed`;
    if (isTerminal) process.stdout.write(`\r${far}`);
    else if (Date.now() - this.told > PAUSE_MS) this.print(far);
  }

  /** Also a file that cannot be read. */
  onError({ message = '', snippet = '' }: TestError): void {
    this.print(`${message}\n${snippet}\n`);
  }

  onEnd(): void {
    const passed = this.count - this.failed.length;
    this.print(`  ${passed} passed, ${this.failed.length} failed`);
    for (const name of this.failed) console.log(`    ${name}`);
  }

  printsToStdio(): boolean {
    return true;
  }

  private print(text: string): void {
    this.told = Date.now();
    console.log(isTerminal ? `\r${text}` : stripVTControlCharacters(text));
  }
}
