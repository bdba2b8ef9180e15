import { ease } from '@/engine/easing';
import { contains, type Point } from '@/engine/geometry';
import { MAX_Z, MIN_Z, Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { holdWithin } from '@/world/role/holdWithin';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { alongTheShore } from './shore';

/** Outline of the ground for a swarm, counted from the middle of the beach. */
const OUTLINE: readonly Point[] = [
  { x: -1240, y: -250 },
  { x: 1240, y: -250 },
  { x: 1180, y: 170 },
  { x: -1180, y: 170 },
];
/** The wet sand at low tide: its place, how many pictures wide it is, and the seconds in which it appears. */
const LOW_TIDE = { x: -115, y: -58, tiles: 2, seconds: 2.5 } as const;
/** Height of the tub before and after it falls over the player, and the seconds of its fall. */
const TUB = { above: 130, low: -14, seconds: 0.5 } as const;
/** Distance from the edge of the beach at which the player is stopped. */
const EDGE = 12;
/** Places of the rocks that only low tide shows. */
const ROCKS = [
  [-1050, -190],
  [-180, -268],
  [760, -200],
] as const;

/** The beach. It counts the time of an outing, and shows the sand at low tide. */
export class GoSeaArea extends BuildingBase {
  private lowTide: Node | null = null;
  private bLow = false;
  private tub: Node | null = null;

  override init(): void {
    super.init();
    const { mgrGoSea } = game;
    mgrGoSea.goSeaArea = this;
    const { x, y, width, height } = this.runTimeRect;
    mgrGoSea.goSeaAreaXRange = [x, x + width];
    mgrGoSea.goSeaAreaYRange = [y, y + height];
  }
  /** The outline in places of the map. */
  get effectArea(): Point[] {
    return OUTLINE.map(({ x, y }) => ({ x: this.x + x, y: this.y + y }));
  }
  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    this.setResNode(new ActorResNode(this));
  }
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 1;
  }

  override update(dt: number): void {
    super.update(dt);
    const { mgrGoSea, mgrAd } = game;
    this.showTide(mgrGoSea.isStartedGoSea());
    this.showTub(mgrGoSea.bRoleInHide);
    if (!mgrGoSea.isStartedGoSea()) return;
    // The waves stand still with the clock, so that the player can look into the bucket.
    if (DialogBase.isTimeLapse() || mgrAd.bInVideo) {
      mgrGoSea.tryTriggerSmallLang(dt);
      mgrGoSea.waitingTriggerBigLang(dt);
    }
    this.holdBack();
    mgrGoSea.tryEndGoSea();
  }
  /** Keeps the player on the beach: a step too far shouldn't end the only outing of the day. A button leads ashore. */
  private holdBack(): void {
    const { x, y, width, height } = this.runTimeRect;
    holdWithin({ x: x + EDGE, y: y + EDGE, width: width - 2 * EDGE, height: height - 2 * EDGE });
  }
  override updateLazy(): void {
    const role = GameController.ins?.role;
    if (role) game.mgrGoSea.bInAreaGoSea = contains(this.runTimeRect, role);
  }

  /** Shows the wet sand during an outing, and hides it afterwards. */
  private showTide(bLow: boolean): void {
    if (bLow === this.bLow || !this.resNode) return;
    this.bLow = bLow;
    this.lowTide ??= this.resNode.addChild(this.drawLowTide());
    const { lowTide } = this;
    stopTweens(lowTide);
    lowTide.active = true;
    tween(lowTide)
      .to(LOW_TIDE.seconds, { opacity: bLow ? 255 : 0, y: bLow ? 0 : -60 })
      .call(() => {
        lowTide.active = bLow;
      })
      .start();
  }
  /** Puts the tub over the player's head, or takes it off. */
  private showTub(on: boolean): void {
    if (on === (this.tub !== null)) return;
    this.tub?.destroy();
    this.tub = null;
    const role = GameController.ins?.role?.resNode;
    if (!on || !role) return;
    this.tub = role.addChild(new Node('tub'), MAX_Z).setAnchorPoint(0.5, 0).setPosition(0, TUB.above);
    this.tub.addComponent(Sprite).loadSpriteFrame('game/sea/tub');
    tween(this.tub).to(TUB.seconds, { y: TUB.low }, ease.bounceOut).start();
  }
  private drawLowTide(): Node {
    const sand = new Node('lowTide');
    sand.opacity = 0;
    sand.y = -60;
    sand.addChild(alongTheShore('tide', LOW_TIDE.tiles)).setPosition(LOW_TIDE.x, LOW_TIDE.y);
    for (const [x, y] of ROCKS) {
      const rock = sand.addChild(new Node('rock')).setPosition(x, y);
      rock.addComponent(Sprite).loadSpriteFrame('game/sea/rock');
    }
    return sand;
  }
}

BuildingBase.registerNpcLogicEntity('GoSeaArea', GoSeaArea);

trips.add({
  name: 'goSea',
  isOn: () => game.mgrGoSea.isStartedGoSea(),
  tip: '你正在赶海!',
  hud: 'bGoSea',
  end: () => game.mgrGoSea.exitGoSea(),
});
