import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { MAX_Z, MIN_Z, type Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { spoken } from '@/kit/speech';
import type { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { MANOR_BLOCK, MANOR_GRID_W } from '../rows';
import { type ManorHouseTree, plant } from './ManorHouseTree';

const SIDE = MANOR_BLOCK * MANOR_GRID_W;
/** Places of the trees in a block. */
const places = [
  [46, 182],
  [166, 196],
  [206, 92],
  [34, 44],
  [138, 18],
] as const;
/** Places of the trees on the way to the cottage. */
const aside = [
  [26, 44],
  [64, 12],
  [218, 186],
] as const;
const FIRST_KIND = 7;
const KINDS = 6;
const WALKERS = 3;
const FAR = 900;
/** Scale of words that have to be read from high above. */
export const LOUD = 1.5;
/** Seconds until the trees are gone. */
const GOING = 3.2;
/** Seconds between two cells that turn green. */
const NEXT_CELL = 0.09;

/** A block of three by three cells of wood, by its lower left corner. It is not felled: its trees walk away. */
export class Wood {
  private readonly trees: ManorHouseTree[];
  private sign: Node | null = null;

  constructor(
    private readonly world: GameController,
    private readonly parent: Node,
    readonly corner: Point,
    seed: number,
    bAside: boolean,
  ) {
    this.trees = (bAside ? aside : places).map(([x, y], i) =>
      plant(world, parent, FIRST_KIND + ((seed + 2 * i) % KINDS), {
        x: corner.x + x + ((seed * 17 + i * 29) % 31) - 15,
        y: corner.y + y + ((seed * 13 + i * 23) % 25) - 12,
      }),
    );
  }
  /** Shows the sign that the block can be cleared. */
  showSign(bShown: boolean): void {
    this.sign ??= this.parent.addChild(picture('game/manor/plaque'), MAX_Z - 2).setPosition(this.corner.x + SIDE / 2, this.corner.y + SIDE / 2);
    this.sign.active = bShown;
  }
  /** Lets the trees hop and stay, after the player has decided against clearing. */
  stay(): void {
    for (const [i, tree] of this.trees.entries()) {
      stopTweens(tree);
      const { x, y } = tree;
      tween(tree)
        .delay(0.08 * i)
        .jump(0.5, { x, y }, 18, 2)
        .start();
    }
  }
  /** Lets the trees walk off, away from the cottage. */
  leave(): void {
    const way = this.corner.x + SIDE / 2 < this.world.manorAreas!.x ? -1 : 1;
    for (const [i, tree] of this.trees.entries()) {
      const { x, y } = tree;
      this.world.removeActor(tree);
      const walker = this.parent.addChild(picture(`game/manor/walker${(i % WALKERS) + 1}`), MAX_Z - 3 - i);
      walker.setAnchorPoint(0.5, 0);
      walker.setPosition(x, y);
      walker.scaleX = way;
      if (i === 1) this.hush(walker, way);
      const goal = { x: x + way * FAR, y: y - 20 * i };
      tween(walker)
        .delay(0.2 * i)
        .jump(GOING, goal, 24, 9)
        .removeSelf()
        .start();
      tween(walker)
        .delay(0.2 * i + GOING - 0.6)
        .to(0.5, { opacity: 0 })
        .start();
    }
    this.sign?.destroy();
    this.sign = null;
    this.turnGreen();
  }
  private hush(walker: Node, way: number): void {
    const words = walker.addChild(spoken('嘘，小声点走。'), 1).setPosition(0, 150);
    words.scale = LOUD;
    words.scaleX = way * LOUD;
  }
  /** Turns the brown ground into grass, cell by cell. */
  private turnGreen(): void {
    game.mgrSound.play(SOUND.houseDown);
    for (let i = 0; i < MANOR_BLOCK ** 2; i++) {
      const [col, row] = [i % MANOR_BLOCK, Math.floor(i / MANOR_BLOCK)];
      const earth = this.parent.addChild(picture('game/manor/earth'), MIN_Z + 2);
      earth.setPosition(this.corner.x + (col + 0.5) * MANOR_GRID_W, this.corner.y + (row + 0.5) * MANOR_GRID_W);
      earth.scale = 0.4;
      tween(earth)
        .to(0.25, { scale: 1 }, ease.backOut)
        .delay(1.4 + i * NEXT_CELL)
        .call(() => game.mgrSound.play(SOUND.furnitureStep))
        .to(0.4, { opacity: 0, scale: 1.12 })
        .removeSelf()
        .start();
    }
  }
}
