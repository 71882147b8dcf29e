import { FOOT } from '../../ui/KeyboardFoot';
import { SPACE } from '../../ui/theme';

/**
 * For what holds a form that is opened from the editor. Its button ends above the foot, where the editor
 * has the one that issues the prescription, which a second tap must not hit.
 */
export const OVER_EDITOR = { padding: SPACE.lg, paddingBottom: FOOT + SPACE.lg } as const;
