import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';

/** Seconds that the words under a finger stay when it has gone: after a short tap one wants to read them, too. */
const LINGER = 2;
/** Seconds of a hint that a tap has called up. */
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
/** A hint that a tap shows for a moment, and another one puts away. */
export function toggleHint(node: Node): void {
  node.active = !node.active;
  hideSoon(node, undefined, HINT);
}
