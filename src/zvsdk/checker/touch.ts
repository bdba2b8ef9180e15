import type { Node } from '@/engine/node';
import { TOUCH, type Touch } from '@/engine/touch';

/** How far a finger may move in a tap, in design units. */
const TAP_TOLERANCE = 20;

/** Calls `handler` for every step of a touch. `multiTouch`: follows more than one finger. `swallow`: nodes below get no touch. */
export function registerTouchHandler(node: Node, handler: (touch: Touch) => void, multiTouch = false, swallow = true, capture = false): void {
  let followed: number | null = null;
  node.on(
    TOUCH.start,
    (touch: Touch) => {
      if (swallow) touch.stopPropagation();
      if (!multiTouch && followed !== null) return;
      followed = touch.getID();
      handler(touch);
    },
    node,
    capture,
  );
  for (const type of [TOUCH.move, TOUCH.end, TOUCH.cancel]) {
    node.on(
      type,
      (touch: Touch) => {
        if (!multiTouch && touch.getID() !== followed) return;
        if (type !== TOUCH.move) followed = null;
        handler(touch);
      },
      node,
      capture,
    );
  }
}

/** Whether the finger was lifted near the place where it came down. */
export function isTouchEventClick(touch: Touch): boolean {
  if (!touch.bEnded && !touch.bCancled) return false;
  const from = touch.getStartLocation();
  const at = touch.getLocation();
  return (at.x - from.x) ** 2 + (at.y - from.y) ** 2 <= TAP_TOLERANCE ** 2;
}

/** `swallow`: false lets a list below scroll under the same finger. */
export const onTap = (node: Node, tap: () => void, swallow = true): void =>
  registerTouchHandler(node, (touch) => isTouchEventClick(touch) && tap(), false, swallow);
/** Keeps touches from everything below this node. */
export const takeTouches = (node: Node): void => registerTouchHandler(node, () => {}, true);
