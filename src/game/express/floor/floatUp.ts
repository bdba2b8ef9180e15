/*
 * Shows a short text that climbs 48 units in 0.9 seconds, fades during the last 0.3 of them, and
 * then removes its own node.
 */
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color } from '@/kit/style';

/** What was won or lost rises over the place where it happened. */
export function floatUp(floor: Node, at: Point, text: string, bGain: boolean): void {
  const { node } = words(text, 'bigNumber', { color: bGain ? 0xffd23f : 0xff9a8a, outline: { color: color.ink, width: 7 } });
  // The point goes through `toLocal`, so callers don't pass floor coordinates.
  floor.addChild(node, 9000).position = floor.toLocal({ x: at.x, y: at.y + 20 });
  tween(node)
    .parallel(tween(node).by(0.9, { y: 48 }, ease.quadOut), tween(node).delay(0.6).to(0.3, { opacity: 0 }))
    .removeSelf()
    .start();
}
