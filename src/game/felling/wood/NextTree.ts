import type { Node } from '@/engine/node';
import { bubble, icon } from '@/kit/words';
import { CustomTween } from '@/zvframework/CustomTween';

/** On the bare trunk: the crown and whoever sits in it can be seen, and the woodcutter stands beside it. */
const HEIGHT = 34;

/** A tag on the tree that the axe would strike now, with the logs that are still in it: the player chooses by where he stands. */
export class NextTree {
  private sign: Node | null = null;
  private shown = '';

  constructor(private readonly ground: Node) {}

  /** Without a tree in reach there is none. */
  show(tree: Node | null, logs: number): void {
    const now = tree ? `${tree.x} ${tree.y} ${logs}` : '';
    if (now === this.shown) return;
    this.shown = now;
    this.sign?.destroy();
    this.sign = null;
    if (!tree) return;
    const padding = { left: 8, right: 8, top: 4, bottom: 4 };
    const children = Array.from({ length: logs }, () => icon('wood', 26));
    this.sign = bubble('card', children, { row: true, gap: 1, height: 36, padding }).build();
    this.ground.addChild(this.sign, Math.round(-tree.y) + 2).setPosition(tree.x, tree.y + HEIGHT);
    CustomTween.callOut(this.sign);
  }
}
