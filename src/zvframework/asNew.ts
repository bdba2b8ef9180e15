import type { Node } from '@/engine/node';
import { stopTweens } from '@/engine/tween';

/** Resets what the last user of a pooled node may have changed. */
export function asNew(node: Node): void {
  stopTweens(node);
  node.setPosition(0, 0);
  node.scale = 1;
  node.angle = 0;
  node.skewX = 0;
  node.opacity = 255;
  node.color = 0xffffff;
  node.zIndex = 0;
  node.active = true;
}
