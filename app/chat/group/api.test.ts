/*
 * Pins down that an invite id becomes exactly one encoded segment of the path, with escaped ids
 * being escaped once more, or is refused.
 */
import { invitePath } from './api';

test.each([
  ['plain', 'abc-123', 'abc-123'],
  ['with signs', 'a+b', 'a%2Bb'],
  ['a path in disguise', '../../user/sub', '..%2F..%2Fuser%2Fsub'],
  ['a query', 'x?admin=1#y', 'x%3Fadmin%3D1%23y'],
  ['encoded still', '%2e%2e', '%252e%252e'],
  ['a stray percent sign', '100%', '100%25'],
])('an invite id stays one segment of the path: %s', (_, inviteId, segment) => {
  expect(invitePath(inviteId)).toBe(`/chat/invite/info/${segment}`);
});

// Encoding leaves dots unchanged, and URLs resolve "." and ".." as steps in the path, so escaping
// could not help here.
test.each(['', '.', '..'])('the invite id "%s" is refused', (inviteId) => {
  expect(() => invitePath(inviteId)).toThrow();
});
