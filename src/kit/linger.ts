import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';

/** Seconds that the words under a finger stay when it has gone: who only taps wants to read them, too. */
const LINGER = 2;

export function keepShown(node: Node): void {
  stopTweens(node);
  node.active = true;
}
export function hideSoon(node: Node, hide: () => void = () => Object.assign(node, { active: false })): void {
  if (!node.active) return;
  stopTweens(node);
  tween(node).delay(LINGER).call(hide).start();
}
