import { invitePath } from './api';

test.each([
  ['plain', 'abc-123', 'abc-123'],
  ['encoded in the link', 'a%2Bb', 'a%2Bb'],
  ['a path in disguise', '..%2F..%2Fuser%2Fsub', '..%2F..%2Fuser%2Fsub'],
  ['a query', 'x?admin=1#y', 'x%3Fadmin%3D1%23y'],
  ['encoded twice', '%252e%252e', '%252e%252e'],
  ['a stray percent sign', '100%', '100%25'],
])('an invite id stays one segment of the path: %s', (_, inviteId, segment) => {
  expect(invitePath(inviteId)).toBe(`/chat/invite/info/${segment}`);
});

test.each(['', '.', '..', '%2E%2e'])('the invite id "%s" is refused', (inviteId) => {
  expect(() => invitePath(inviteId)).toThrow();
});
