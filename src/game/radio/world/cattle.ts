/*
 * Puts the runaway cattle into the street and takes them out again. The pasture hands its area to
 * `mgrRadioStation`, which the cows ask for random places to appear at and to run to. Cows come
 * from the manager's count when the world is populated, and one by one with `MSG_CRAZY_CATTLE`
 * after that. A cow strolls until the player is near, runs once to another place and then waits
 * there to be taken back. Taking it back is reported to the manager, whereas a cow that leaves
 * because the news is over is simply removed.
 */
import type { Point } from '@/engine/geometry';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { Animal } from '@/world/actors/Animal';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { MAP_SCALE } from '@/world/actors/NPCBase';
import { PathWalk } from '@/world/actors/PathWalk';
import type { TitlePlace } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { populate, spawnOn } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { random, randomOne } from '@/zvframework/tools/random';
import { CRAZY_ANIMAL } from '../mgrRadioStation';

/** Map units a second: strolling, and running away from the player. */
const [STROLLS, BOLTS] = [60, 300];
const coats = ['cow', 'cowPied', 'cowBrown'] as const;
/**
 * A cow carries a butterfly if a draw from 0 to 100 is above this, so a higher number means fewer
 * of them.
 */
const BUTTERFLY = 50;
const says = {
  runs: ['哞？！', '末班车！', '我没看见你！'],
  stands: ['……我为什么跑来着？', '站名呢？', '哞。', '走吧，腿自己跑的。'],
} as const;

/** A cow that has run away from the ranch. It bolts once from the player, and then stands still until it is caught. */
class CrazyCattle extends Animal {
  /** Number of times that it has bolted. */
  touchAmount = 0;
  /**
   * Where the cow is running to; null while it isn't running. Speed and animation depend on it as
   * well.
   */
  movePlace: Point | null = null;
  readonly showConfig: TitlePlace = { interactiveDisX: 150, interactiveDisY: 100, titleOffsetX: 30, titleOffsetY: 118 };
  /**
   * Where the cow is strolling to, kept until it gets there.
   */
  private goal: Point | null = null;
  /**
   * Seconds left to stand before the next stroll. At 0 the cow sets out at once.
   */
  private rests = 0;
  private readonly way = new PathWalk();

  protected override get figure(): string {
    return 'cow';
  }
  protected override get size(): number {
    return 1.5;
  }
  override get moveSpeed(): number {
    return this.movePlace ? BOLTS : STROLLS;
  }
  override loadBaseData(): void {
    super.loadBaseData();
    this.setContentSize(130, 80);
    const [x, y] = game.mgrRadioStation.getOneRandomPosInFreeGrazeArea();
    this.x = x;
    this.y = y;
  }
  protected override onAppear(): void {
    this.wear(randomOne(coats)!);
    this.resNode!.spine!.scale = MAP_SCALE * this.size;
    if (random(0, 100) > BUTTERFLY) this.carry('icon/butterfly');
  }

  override update(dt: number): void {
    // A cow that has completed its run takes no more notice of the player and never moves again.
    if (this.touchAmount > 0) {
      this.passTime(dt, 'idle', ['idle', 'wash']);
      return;
    }
    // Without a controller the position known to `mgrGame` has to do.
    const { x, y } = GameController.ins?.role ?? game.mgrGame.getRolePos();
    if (!this.movePlace && Math.hypot(x - this.x, y - this.y) <= CRAZY_ANIMAL.distance) this.bolt();
    if (this.movePlace) this.run(dt, this.movePlace);
    else if (this.opacity > 0) this.wander(dt);
  }
  private somewhere(): Point | null {
    // Gives null if the point drawn can't be walked on. A cow that wants to bolt then draws again
    // at the next update, while a strolling one stays where it is.
    const [x, y] = game.mgrRadioStation.getOneRandomPosInFreeGrazeArea();
    return game.mgrGame.isWalkable({ x, y }) ? { x, y } : null;
  }
  private bolt(): void {
    this.movePlace = this.somewhere();
    if (!this.movePlace) return;
    // Strolling and running share `way`, so the path of the stroll has to be dropped first.
    this.way.begin();
    this.cry(SOUND.moo);
    this.playBubble(randomOne(says.runs)!);
  }
  private run(dt: number, goal: Point): void {
    const state = this.way.step(this, goal, dt);
    if (state === 'walking') return;
    this.movePlace = null;
    // No way leads there: the cow will bolt to another place.
    if (state === 'lost') return;
    // Counted on arrival and not at the start, because from then on the cow stands still and can
    // be taken back.
    this.touchAmount++;
    this.playBubble(randomOne(says.stands)!);
  }
  private wander(dt: number): void {
    this.rests -= dt;
    if (this.rests > 0) {
      this.act('idle');
      return;
    }
    // If no place is found, the cow's own position is the goal: it arrives at once, rests and
    // tries again later.
    this.goal ??= this.somewhere() ?? { x: this.x, y: this.y };
    if (this.way.step(this, this.goal, dt) === 'walking') return;
    this.goal = null;
    // Between 2 and 5 seconds: a draw of 35 gives 3.5.
    this.rests = random(20, 50) / 10;
  }
  override playMoveAnim(): void {
    this.act(this.movePlace ? 'run' : 'walk');
  }

  override updateLazy(): void {
    // Cattle that ran away for the last news have gone home by now.
    if (!game.mgrRadioStation.isNewsHaveCurEffect('CRAZY_ANIMAL')) {
      // Leaves without `caughtCattle`, so nothing is paid.
      this.goHome();
      return;
    }
    // Hidden during a performance, when the cow neither strolls nor offers to be taken back.
    this.opacity = game.mgrPerform.isPerforming() ? 0 : 255;
    if (this.touchAmount > 0 && this.opacity > 0)
      this.showSpecialInteractiveTitle({ label: '带回', kind: 'take', deed: 'cow-face', place: this.showConfig, onClick: () => this.comeAlong() });
  }
  private comeAlong(): void {
    game.mgrTip.showMsgTip('牧场主对你表示感谢，并支付了部分报酬');
    this.goHome();
    game.mgrRadioStation.caughtCattle();
  }
  private goHome(): void {
    this.hideInteractiveTitle();
    GameController.ins?.removeActor(this);
  }
}

/** The pasture behind the ranch, where runaway cattle appear. */
class BuildingCrazyCattleArea extends BuildingBase {
  override loadBaseData(): void {
    super.loadBaseData();
    // The area lies around the building's own position, half of 1940 and half of 520 to each side.
    // That position is known only after `super.loadBaseData()`.
    game.mgrRadioStation.setFreeGrazeArea({ x: this.x - 970, y: this.y - 260, width: 1940, height: 520 });
  }
  override loadRes(): void {
    this.actorResData.type = ACTOR_RES_TYPE.node;
    this.setResNode(new ActorResNode(this));
  }
  override updateInSight(): void {}
}
BuildingBase.registerNpcLogicEntity('BuildingCrazyCattleArea', BuildingCrazyCattleArea);

const bring = (world: GameController, id: number): void => {
  world.addActor(new CrazyCattle('crazyCattle', id, world.node));
};
populate('game', (world) => {
  // Cattle run about on this map only, though the world is populated for others, too.
  if (game.mgrGame.mapId !== 1) return;
  for (let id = 0; id < game.mgrRadioStation.generateAnimalAmount; id++) bring(world, id);
});
spawnOn('MSG_CRAZY_CATTLE', bring);
