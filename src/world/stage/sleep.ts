/*
 * Loops three letters of growing size that fade in, drift up and fade out.
 */
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { words } from '@/kit/build';

/** Shows the letters "Z" that rise from a sleeper. */
export function snore(parent: Node): void {
  for (const [i, size] of [16, 22, 29].entries()) {
    const { node } = words('Z', 'title', { size, color: 0xdfe6ff });
    node.opacity = 0;
    parent.addChild(node);
    // Both delays add up to 1.2, so every loop lasts 3 seconds and the letters stay half a second
    // apart.
    tween(node)
      .delay(0.5 * i)
      .set({ x: 9 * i, y: 0 })
      .to(0.3, { opacity: 230 })
      .by(1.2, { x: 16, y: 44 })
      .to(0.3, { opacity: 0 })
      .delay(1.2 - 0.5 * i)
      .repeat()
      .start();
  }
}
