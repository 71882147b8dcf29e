/*
 * Checks which addresses count as one of a list of sites, and that a script wrapped by `onlyOn`
 * and `once` runs there a single time and nowhere else.
 */
import { isOn, once, onlyOn } from './webBridge';

const own = ['https://app.zevanor.example', 'https://zevanor.example', 'https://*.sites.example'];

test.each([
  ['https://app.zevanor.example', true],
  ['https://zevanor.example/plans?next=https://evil.example', true],
  ['https://zevanor.example:8443/', false],
  ['http://zevanor.example/', false],
  ['https://zevanor.example.evil.example/', false],
  ['https://zevanor.example@evil.example/', false],
  ['https://evil.example/https://zevanor.example', false],
  ['https://new.sites.example/page', true],
  ['https://a.new.sites.example', true],
  ['https://sites.example/', false],
  ['https://evilsites.example/', false],
  ['https://new.sites.example:8443/', false],
  ['http://new.sites.example/', false],
  ['https://evil.example/.sites.example', false],
  ['https://new.sites.example@evil.example/', false],
  ['https:', false],
  ['about:blank', false],
  ['null', false],
])('%s is one of the sites: %s', (address, expected) => {
  expect(isOn(own, address)).toBe(expected);
});

test('a script runs once in a page of the sites, and not at all in others', () => {
  const script = onlyOn(own, once('window.runs.push(1)'));
  const runsIn = (origin: string) => {
    const window = { runs: [] };
    // Both rounds share one `window`, as one document would, so the mark left by the first stops
    // the second.
    for (const _ of ['before the content', 'after it']) {
      new Function('location', 'window', script)({ origin }, window);
    }
    return window.runs.length;
  };
  expect(runsIn('https://zevanor.example')).toBe(1);
  expect(runsIn('https://new.sites.example')).toBe(1);
  expect(runsIn('https://evil.example')).toBe(0);
  // With no sites the condition becomes `false`. Were the body reached, the undefined `steal`
  // would throw.
  expect(() => new Function(onlyOn([], 'steal()'))()).not.toThrow();
});
