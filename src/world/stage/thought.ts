import { engine } from '@/engine/engine';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { cover, fill, type Words, words } from '@/kit/build';
import { color } from '@/kit/style';

/** So much of the screen stays free beside a thought. */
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

/** Moves a thought aside from its `home`, as far as it needs to be read whole at the edge of the screen, or of what lies at the `left` of it. */
export function keepInSight(thought: Node, leftEdge = 0, home = 0): void {
  thought.x = home;
  const { x, width } = thought.localBounds;
  const [left, right] = [thought.toWorld({ x, y: 0 }).x, thought.toWorld({ x: x + width, y: 0 }).x];
  const aside = Math.max(0, leftEdge + EDGE - left) + Math.min(0, engine.width - EDGE - right);
  thought.x = home + (aside * width) / (right - left || 1);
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
