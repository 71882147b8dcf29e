/*
 * Checks which pictures in an answer may load by recording each address that is asked for. Both
 * ways out are replaced, `Image.getSize` and `fetch`, so nothing reaches the network.
 */
import { render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { api } from '../../core/config/servers';
import { Markdown } from './Markdown';

let loaded: string[];
// A fresh list for each test keeps one test's addresses out of the next.
beforeEach(() => {
  loaded = [];
  jest.spyOn(Image, 'getSize').mockImplementation((uri) => void loaded.push(uri));
  global.fetch = jest.fn(async (url) => {
    loaded.push(String(url));
    return new Response('<svg />');
  });
});

test.each([
  '![A chart](https://evil.example/a.png?said=I+cannot+sleep)',
  '![A chart](https://evil.example/a.svg?said=I+cannot+sleep)',
  '[![A chart](https://evil.example/a.png?said=I+cannot+sleep)](https://evil.example/)',
])('nothing is told to a stranger by loading %s', async (text) => {
  await render(<Markdown text={text} />);
  // `getByRole` fails on two links, so the picture inside a link must become one link, not a
  // nested pair.
  expect(screen.getByRole('link')).toHaveTextContent('A chart');
  expect(loaded).toEqual([]);
});

test('our own pictures show', async () => {
  // The library draws them by a part of React Native that is on its way out.
  jest.spyOn(console, 'warn').mockImplementation();
  await render(<Markdown text={`![A tip](${api}/static/images/tip.png)`} />);
  expect(loaded).toEqual([`${api}/static/images/tip.png`]);
});
