import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color } from '@/kit/style';

const ABOVE_ALL = 900;

/** A large word across the workshop, for a success. */
export function shout(hall: Node, says: string, { x, y }: Point): void {
  const { node } = words(says, 'heading', { size: 32, color: 0xffe08a, outline: { color: color.ink, width: 8 } });
  hall.addChild(node, ABOVE_ALL).setPosition(x, y);
  node.angle = 4;
  node.scale = 0;
  tween(node).to(0.3, { scale: 1 }, ease.backOut).delay(0.9).to(0.3, { opacity: 0 }).removeSelf().start();
}
