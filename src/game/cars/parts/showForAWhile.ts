import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';

const SECONDS = 3;

/** Something that was asked stays to be read, and goes by itself. */
export function showForAWhile(node: Node): void {
  stopTweens(node);
  node.active = true;
  tween(node).delay(SECONDS).set({ active: false }).start();
}
