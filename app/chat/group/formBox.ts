import { SPACE } from '../../ui/theme';

/** The look of the small forms that lie over a group's profile. */
export const formBox = { padding: SPACE.xl, gap: SPACE.md };
