import { assets } from '@/engine/assets';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { Actor } from '@/world/actors/Actor';
import type { GameController } from '@/world/control/GameController';

const treeOf = (number: number): string => `Tree${String(number).padStart(2, '0')}`;

/** A tree of the wood round the land. */
export class ManorHouseTree extends Actor {
  override loadBaseData(): void {
    const { width, height } = assets.pictureSize(`map/${this.name}`) ?? { width: 110, height: 120 };
    this.setAnchorPoint(0.5, 0);
    this.setContentSize(width, height);
  }
}
/** Plants a tree. `number`: its kind, as in the town. */
export function plant(world: GameController, parent: Node, number: number, { x, y }: Point): ManorHouseTree {
  const tree = new ManorHouseTree(treeOf(number), 0, parent);
  Object.assign(tree, { x, y });
  return world.addActor(tree);
}
