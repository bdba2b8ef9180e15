import type { Node } from '@/engine/node';
import { TOUCH, type Touch } from '@/engine/touch';

export type TouchHandler = (touch: Touch) => void;

/** A handler without parameters is called for taps only. One that takes the touch is called when the finger comes, moves and goes. */
export const whenTouched = (handler: TouchHandler): TouchHandler =>
  handler.length > 0 ? handler : (touch) => touch.isClick() && (handler as () => void)();

const handlers = new WeakMap<Node, { handler: TouchHandler; tap: (() => void) | undefined }>();

/**
 * Passes all phases of a node's touches to one function, which replaces an earlier one. Without `multiTouch` a second finger is ignored until the
 * first is lifted.
 */
export function registerTouchHandler(node: Node | null | undefined, handler: TouchHandler | null | undefined, multiTouch = false): void {
  if (!node || !handler) return;
  unregisterTouchHandler(node);
  const call = whenTouched(handler);
  const key = { handler: call, tap: handler.length === 0 ? (handler as () => void) : undefined };
  handlers.set(node, key);
  let owner: number | null = null;
  node.on(
    TOUCH.start,
    (touch: Touch) => {
      if (!multiTouch && owner !== null && owner !== touch.getID()) return;
      touch.stopPropagation();
      owner = touch.getID();
      call(touch);
    },
    key,
  );
  const follow = (ends: boolean) => (touch: Touch) => {
    if (!multiTouch && owner !== touch.getID()) return;
    if (ends) owner = null;
    call(touch);
  };
  node.on(TOUCH.move, follow(false), key);
  node.on(TOUCH.end, follow(true), key);
  node.on(TOUCH.cancel, follow(true), key);
}

export function unregisterTouchHandler(node: Node): void {
  const key = handlers.get(node);
  if (key) node.offTarget(key);
  handlers.delete(node);
}

/** Returns the function for taps on the node, undefined if its handler also uses other phases of a touch. */
export const tapHandlerOf = (node: Node): (() => void) | undefined => handlers.get(node)?.tap;
export const touchHandlerOf = (node: Node): TouchHandler | undefined => handlers.get(node)?.handler;
