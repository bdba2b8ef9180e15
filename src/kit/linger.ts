import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';

/** Seconds for which a text stays after the finger has gone, so that it can be read after a short tap, too. */
const LINGER = 2;
/** Seconds for which a hint stays after a tap. */
const HINT = 3;

export function keepShown(node: Node): void {
  stopTweens(node);
  node.active = true;
}
export function hideSoon(node: Node, hide: () => void = () => Object.assign(node, { active: false }), seconds = LINGER): void {
  if (!node.active) return;
  stopTweens(node);
  tween(node).delay(seconds).call(hide).start();
}
/** Shows a hint for a moment. Another tap hides it. */
export function toggleHint(node: Node): void {
  node.active = !node.active;
  hideSoon(node, undefined, HINT);
}
