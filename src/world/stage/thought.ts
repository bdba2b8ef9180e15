import { engine } from '@/engine/engine';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { cover, fill, type Words, words } from '@/kit/build';
import { color } from '@/kit/style';

/** Room that stays free between a thought and the edge of the screen. */
const EDGE = 8;

/**
 * What goes through somebody's head on a stage: a bubble with words in it, hidden until there is a reason.
 * @piece stage
 */
export function thought(parent: Node, y: number, says = '', style: Words = {}): { node: Node; label: Label } {
  const node = parent.addChild(new Node(), 5).setPosition(0, y);
  cover(node, 'speech');
  const { node: text, label } = words(says, 'title', style);
  node.addChild(text);
  fill(node, 'row', [], { padding: { left: 12, right: 12, top: 4, bottom: 8 } });
  node.active = false;
  return { node, label };
}

/** Where a thought has its place at somebody, what of the screen is free for it, from the left and up to the top, and what lies before it. */
export interface Room {
  home?: Point;
  left?: number;
  top?: number;
  words?: readonly Rect[];
}
/** Moves a thought from its `home`, aside, down, and up over what would hide it, as far as it needs to be read whole. */
export function keepInSight(thought: Node, { home = { x: 0, y: thought.y }, left = 0, top = engine.height, words = [] }: Room = {}): void {
  thought.setPosition(home.x, home.y);
  const { x, y, width, height } = thought.localBounds;
  const [from, to] = [thought.toWorld({ x, y }), thought.toWorld({ x: x + width, y: y + height })];
  const aside = Math.max(0, left + EDGE - from.x) + Math.min(0, engine.width - EDGE - to.x);
  thought.x += (aside * width) / (to.x - from.x || 1);
  const place = { x: from.x + aside, y: from.y, width: to.x - from.x, height: to.y - from.y };
  for (const other of [...words].sort((a, b) => a.y - b.y)) if (overlaps(place, other)) place.y = other.y + other.height + EDGE;
  const up = place.y - from.y;
  thought.y += ((up - Math.max(0, to.y + EDGE - top)) * height) / (to.y - from.y || 1);
}

/** A word that floats up or sinks. */
export function mark(parent: Node, says: string, tint: number, y: number): Node {
  const { node } = words(says, 'title', { color: tint, outline: { color: color.ink, width: 6 } });
  parent.addChild(node, 5).setPosition(0, y);
  return node;
}
/** The four marks that tell what a tool changes, above a head of that height. */
export const toolMarks = (parent: Node, head: number) => ({
  speedAddTip: mark(parent, '更快', 0x8fe07a, head),
  speedSubstractTip: mark(parent, '更慢', 0xff9a8a, head + 24),
  weightAddTip: mark(parent, '更有劲', 0x8fe07a, head),
  weightSubstractTip: mark(parent, '没劲了', 0xff9a8a, head + 24),
});
