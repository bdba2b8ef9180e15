import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';

const FROM = 700;
const APART = 0.15;

/** Lets nodes slide in from the right one after the other, then calls `then`. */
export function slideIn(nodes: readonly Node[], then: () => void): void {
  for (const [i, node] of nodes.entries()) {
    const { x } = node;
    node.x = FROM;
    const slide = tween(node)
      .delay(APART * i)
      .to(0.3, { x }, ease.backOut);
    if (i === nodes.length - 1) slide.call(then);
    slide.start();
  }
}
export function fadeIn(node: Node): void {
  node.active = true;
  node.opacity = 0;
  tween(node).to(0.2, { opacity: 255 }).start();
}
