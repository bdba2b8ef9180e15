import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import type { Actor } from '@/world/actors/Actor';
import { game } from '@/zvframework/game';

const [GARLAND, BLOSSOM] = [5010, 5006];
/** The bone of the head; its origin is the neck. */
const HEAD = 'tou';
const flowers = [
  { itemId: GARLAND, name: 'garland', x: 2, y: 104 },
  { itemId: BLOSSOM, name: 'sakura', x: 42, y: 100 },
] as const;

/** The flowers in a heroine's hair, presents from the player. A wreath comes before a blossom. */
export class Wreath {
  private readonly worn = new Map<number, Node>();

  constructor(
    private readonly actor: Actor,
    private readonly npcId: number,
  ) {}

  /** Fastens the flowers to a new figure. */
  putOn(): void {
    const figure = this.actor.resNode?.spine;
    if (!figure) return;
    for (const { itemId, name, x, y } of flowers) {
      const node = new Node(name).setPosition(x, y);
      node.addComponent(Sprite).loadSpriteFrame(`game/wreath/${name}`);
      figure.link(node, HEAD);
      this.worn.set(itemId, node);
    }
    this.update();
  }
  update(): void {
    const has = (itemId: number) => game.mgrLove.isHaveSomething(this.npcId, itemId);
    const shown = has(GARLAND) ? GARLAND : has(BLOSSOM) ? BLOSSOM : 0;
    for (const [itemId, node] of this.worn) node.active = itemId === shown;
  }
}
