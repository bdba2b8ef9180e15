import { engine } from '@/engine/engine';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { cover, fill, type Words, words } from '@/kit/build';
import { color } from '@/kit/style';

/** Distance between a thought and the edge of the screen. */
const EDGE = 8;

/**
 * A bubble with the thoughts of a person on a stage, hidden at first.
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

/**
 * Limits for the place of a thought. `home`: its usual place. `left`, `top`: edges of the free part of the screen. `words`: other bubbles that would
 * cover the thought.
 */
export interface Room {
  home?: Point;
  left?: number;
  top?: number;
  words?: readonly Rect[];
}
/**
 * Puts a thought at its `home`. Then moves it as far as is needed to read the whole text: onto the free part of the screen, and above the bubbles in
 * `words`.
 */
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

/** Adds a word over a person, which can float up or sink. */
export function mark(parent: Node, says: string, tint: number, y: number): Node {
  const { node } = words(says, 'title', { color: tint, outline: { color: color.ink, width: 6 } });
  parent.addChild(node, 5).setPosition(0, y);
  return node;
}
/** The four words for what a tool changes, above a head at this height. */
export const toolMarks = (parent: Node, head: number) => ({
  speedAddTip: mark(parent, '更快', 0x8fe07a, head),
  speedSubstractTip: mark(parent, '更慢', 0xff9a8a, head + 24),
  weightAddTip: mark(parent, '更有劲', 0x8fe07a, head),
  weightSubstractTip: mark(parent, '没劲了', 0xff9a8a, head + 24),
});
