import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color, type TextKind } from '@/kit/style';

const ABOVE_ALL = 9000;

/** Shows a text that rises over a place, such as what was won or lost there. */
export function floatUp(parent: Node, { x, y }: Point, says: string, tint: number, kind: TextKind = 'bigNumber'): void {
  const { node } = words(says, kind, { color: tint, outline: { color: color.ink, width: 6 } });
  parent.addChild(node, ABOVE_ALL).setPosition(x, y);
  tween(node).by(0.6, { y: 40 }, ease.quadOut).by(0.3, { y: 8, opacity: -255 }).removeSelf().start();
}
