import type { Node } from '@/engine/node';
import { bubble, icon } from '@/kit/words';
import { CustomTween } from '@/zvframework/CustomTween';

/** Height of the tag on the trunk, where it covers neither the crown, the squirrel nor the player. */
const HEIGHT = 34;

/** A tag on the tree that the next stroke would hit, with the logs that are left in it. */
export class NextTree {
  private sign: Node | null = null;
  private shown = '';

  constructor(private readonly ground: Node) {}

  /** Moves the tag to `tree`, or hides it if no tree is in reach. */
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
