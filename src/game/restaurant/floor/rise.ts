import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { mark } from '@/world/stage/thought';

/** Shows words that rise from a node and disappear. */
export function rise(from: Node, says: string, tint: number = color.sun): void {
  tween(mark(from, says, tint, 20))
    .by(1, { y: 46 }, ease.quadOut)
    .to(0.3, { opacity: 0 })
    .removeSelf()
    .start();
}
