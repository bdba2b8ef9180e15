import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';

/** Plays how food is eaten: it shrinks in three bites. Then it is whole again and stands for the next piece. */
export function bite(node: Node): void {
  stopTweens(node);
  node.scale = 1;
  const eaten = tween(node);
  for (const left of [0.8, 0.55, 0.1]) eaten.to(0.12, { scale: left }, ease.backOut);
  eaten.to(0.25, { scale: 1 }, ease.backOut).start();
}

/** Lets a node grow for a moment, because it has just appeared or changed. */
export function pop(node: Node): void {
  stopTweens(node);
  node.scale = 1;
  tween(node).to(0.12, { scale: 1.15 }, ease.backOut).to(0.15, { scale: 1 }).start();
}
