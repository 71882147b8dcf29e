/*
 * Checks that names and addresses with special characters survive being put into links and into
 * HTML code.
 */
import { createLinkedInCertificationLink, linkCode, quora, twitter } from './links';

/**
 * The quotes and angle brackets could end the attribute or the tag early, and a bare ampersand in
 * the name would cut a query in two.
 */
const link = { name: 'Mind & Body coach', profile: 'https://experts.example/p?id=7&for="me"<b>' };

it('the code for a web page stays one link, whatever the address holds', () => {
  expect(linkCode(link.profile, '<svg></svg>')).toBe(
    '<a href="https://experts.example/p?id=7&amp;for=&quot;me&quot;&lt;b&gt;"><svg></svg></a>',
  );
});

it('a name and an address arrive whole at the other site', () => {
  // searchParams decodes the values again, so equal pairs show that nothing was lost and no extra
  // parameter slipped in.
  const tweet = new URL(twitter(link)).searchParams;
  expect([...tweet]).toEqual([
    ['url', link.profile],
    ['text', "Hey all! I'm now available as Mind & Body coach on"],
  ]);
  expect(new URL(quora(link)).searchParams.get('q')).toBe(link.name);
});

it('a certification names its month and, as it stands, its page', () => {
  const address = createLinkedInCertificationLink(link.name, 2024, 3, 'https://experts.example/7');
  expect(address).toMatch(
    /name=Mind%20%26%20Body%20coach&organizationName=Zevanor&organizationId=\d{8}&/,
  );
  expect(address).toMatch(/&issueYear=2024&issueMonth=3&certUrl=https:\/\/experts\.example\/7$/);
});
