/*
 * Checks that `getHTML` escapes an address full of markup characters and replaces an empty one.
 */
import { getHTML } from './introPage';

test('the video’s address stays within its attribute, whatever it holds', () => {
  const page = getHTML('https://videos.example/embed?a=1&copy=2#"><script>');
  expect(page).toContain(
    ' src="https://videos.example/embed?a=1&amp;copy=2#&quot;&gt;&lt;script&gt;" ',
  );
  expect(getHTML('')).toMatch(/ src="http/);
});
