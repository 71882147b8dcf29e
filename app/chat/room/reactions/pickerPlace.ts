/*
 * Works out where the panel of reactions goes, from the measured bubble and the window width.
 */
import { MESSAGE_REACTION_TYPES } from '../../reactionPictures';
import type { Side } from '../bubbles/Bubble';

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const BUTTON = 40;
/**
 * Six types would give 6 * 40 + 20 = 260 points.
 */
export const PICKER_WIDTH = MESSAGE_REACTION_TYPES.length * BUTTON + 20;
const PICKER_HEIGHT = 92;
const GAP = 8;
const TOP = 12;

/** Above the bubble, flush with its outer edge, and inside the window. */
export function getPickerPosition(anchor: Frame, side: Side, windowWidth: number) {
  const wished = side === 'receiver' ? anchor.x : anchor.x + anchor.width - PICKER_WIDTH;
  // With a panel of 260 in a window of 360, a wish for 150 becomes 92. The outer `max` wins when
  // the window is too narrow, so the left edge stays visible.
  const left = Math.max(GAP, Math.min(wished, windowWidth - PICKER_WIDTH - GAP));
  // A bubble at y 60 would put the panel at -40, so it stays at 12 and may cover the bubble.
  return { left, top: Math.max(TOP, anchor.y - PICKER_HEIGHT - GAP) };
}
