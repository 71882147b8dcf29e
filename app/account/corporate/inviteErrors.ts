/** What the server may have against an invite code, and what the user can do about it. */
export const INVITE_ERRORS = [
  {
    code: 'INVALID_CODE',
    heading: 'Invalid Code',
    message:
      'We couldn’t recognize this invite code, or it may have expired or become inactive. Please contact your HR team to confirm and request a valid code.',
    show_troubleshoot: false,
  },
  {
    code: 'ORDER_LIMIT_REACHED',
    heading: 'Employee Limit Reached',
    message:
      'Your company has used all available employee licenses. Please reach out to your HR team to request more licenses.',
    show_troubleshoot: false,
  },
  {
    code: 'INVITE_CODE_ALREADY_IN_USE',
    heading: 'Invite Code Already Used',
    message:
      "You've already applied this invite code. Please check the Experts section — services should be active. Still having trouble? Try using the troubleshoot option",
    show_troubleshoot: true,
  },
  {
    code: 'INVITE_CODE_ORGANISATION_MISMATCH',
    heading: 'Invite Code Organisation Mismatch',
    message:
      'It appears this code is tied to another organization that you’re not part of. Please verify the correct invite code with your HR team.\n\nAlternatively, you can disconnect from current organization and try again. Refer to troubleshoot guide for steps to disconnect from current organisation.',
    show_troubleshoot: true,
  },
  {
    code: 'INVITATION_NOT_FOUND',
    heading: 'No Matching Invitation',
    message:
      'It looks like your email hasn’t been added to the company invite list. Please share your current email address with your HR team and request access.\nAlternatively, you can try the troubleshoot option.',
    show_troubleshoot: true,
  },
];
/**
 * Derived from the list, so the type follows a change of its entries. There is no `as const`, so
 * `code` is a plain string here and the compiler does not notice a misspelt one.
 */
export type InviteError = (typeof INVITE_ERRORS)[number];

/**
 * Finds the entry for a failed call by the `errorCode` in its body. Undefined means that the
 * failure is none of the listed refusals, and it is left to the caller to tell of it.
 */
export function inviteErrorOf(error: unknown): InviteError | undefined {
  // The cast checks nothing. A missing or null `body` ends as undefined below, but `error` itself
  // must not be null or undefined, since taking it apart would throw.
  const { body } = error as { body?: { errorCode?: unknown } | null };
  // The match is exact: 'INVALID_CODE' finds the first entry, 'invalid_code' finds none.
  return INVITE_ERRORS.find(({ code }) => code === body?.errorCode);
}
