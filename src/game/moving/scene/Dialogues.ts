/*
 * Shows spoken lines in bubbles that grow, stay and shrink on a tween, while repeated place calls
 * move them with their speakers and drop dead entries.
 */
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { spoken } from '@/kit/speech';

const [GROW, STAY, PAUSE] = [0.3, 3.6, 0.5] as const;
const OVER_ALL = 20_000;

interface Dialogue {
  owner: Node;
  node: Node;
  offsetY: number;
}

/** Speech bubbles above everything on the stage. Each speaker has at most one, which follows them. */
export class Dialogues {
  private list: Dialogue[] = [];

  constructor(private readonly layer: Node) {}

  play(owner: Node, says: string, offsetY: number, done?: () => void): void {
    // The old entry drops out in the place call below.
    this.list.find((one) => one.owner === owner)?.node.destroy();
    const node = this.layer.addChild(spoken(says), OVER_ALL);
    node.scale = 0.01;
    this.list.push({ owner, node, offsetY });
    this.place();
    // The callback comes after 0.3 + 3.6 + 0.3 + 0.5 = 4.7 seconds.
    tween(node)
      .to(GROW, { scale: 1 }, ease.backOut)
      .delay(STAY)
      .to(GROW, { scale: 0 })
      .delay(PAUSE)
      .call(() => {
        node.destroy();
        done?.();
      })
      .start();
  }
  place(): void {
    this.list = this.list.filter(({ owner, node }) => {
      if (!owner.isValid) node.destroy();
      return node.isValid;
    });
    // Owner positions are copied unconverted, so owners must share the layer's coordinates.
    for (const { owner, node, offsetY } of this.list) node.setPosition(owner.x, owner.y + offsetY);
  }
}
