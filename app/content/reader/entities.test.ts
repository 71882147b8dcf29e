/*
 * Checks the decoding of titles by pairs of input and expected text, with named, decimal and
 * hexadecimal forms and with some that must stay as they are.
 */
import { decodeEntities } from './entities';

test.each([
  ['Don&#8217;t panic', 'Don’t panic'],
  ['Sleep &amp; worry &#8211; a guide&hellip;', 'Sleep & worry - a guide…'],
  ['&#x1F49A; &eacute;t&eacute; &Omega; &hearts;', '💚 été Ω ♥'],
  ['&lt;b&gt; &#039;x&#039; &quot;y&quot;', '<b> \'x\' "y"'],
  // Decoded once, and only what is meant so.
  ['&amp;lt; R&D; &unknown; &#99999999; 5 & 6;', '&lt; R&D; &unknown; &#99999999; 5 & 6;'],
])('%s reads %s', (title, expected) => {
  expect(decodeEntities(title)).toBe(expected);
});
