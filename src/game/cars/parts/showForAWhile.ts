import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';

const SECONDS = 3;

/** Shows a node for some seconds, so that the player can read it. */
export function showForAWhile(node: Node): void {
  stopTweens(node);
  node.active = true;
  tween(node).delay(SECONDS).set({ active: false }).start();
}
