import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';

/** Lets the lights of a node pulse one after the other. */
export function pulse({ children }: Node): void {
  for (const [i, light] of children.entries()) {
    tween(light)
      .delay(0.4 * i)
      .call(() => tween(light).to(0.5, { scale: 1.3 }).to(0.5, { scale: 0.6 }).repeat().start())
      .start();
  }
}
