import type { Point } from '@/engine/geometry';
import { Actor } from '@/world/actors/Actor';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import type { TitlePlace } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { thingOnGround } from '@/world/items/thingOnGround';
import { game } from '@/zvframework/game';

export const EGG_BOX = 10_000_280;
const REACH: TitlePlace = { interactiveDisX: 100, interactiveDisY: 80, titleOffsetX: 0, titleOffsetY: 35 };
const SIZE = 34;

/** The gift box of a secret order, which the player can open. */
class Fireworks2024YearEggBox extends Actor {
  override loadBaseData(): void {
    this.setContentSize(SIZE, SIZE);
    this.setAnchorPoint(0.5, 0.1);
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    const node = new ActorResNode(this);
    node.addChild(thingOnGround(this.id, 0.1));
    this.setResNode(node);
  }
  override updateInSight(): void {
    this.showSpecialInteractiveTitle({ label: '彩蛋礼盒', kind: 'take', place: REACH, onClick: () => this.open() });
  }
  private open(): void {
    this.hideInteractiveTitle();
    GameController.ins?.removeActor(this);
    game.mgrNewYear2024.takeFireworksEggBox(this.position);
  }
}

const put = (world: GameController, itemId: number, { x, y }: Readonly<Point>): void => {
  const box = new Fireworks2024YearEggBox('Fireworks2024YearEggBox', itemId, world.node);
  Object.assign(box, { x, y });
  world.addActor(box);
};
populate('game', (world) => {
  for (const place of game.mgrNewYear2024.record.fireworksEggBoxes) put(world, EGG_BOX, place);
});
spawnOn('MSG_YEAR2024_FIREWORKS_EGG_BOX_CREATE', (world, { itemId, x, y }) => {
  game.mgrNewYear2024.addFireworksEggBox({ x, y });
  put(world, itemId, { x, y });
});
