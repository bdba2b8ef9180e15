/*
 * Draws one bed as a stack of pictures and keeps `game.mgrFarm` informed of where the bed lies and
 * whether the player is on it. `loadBaseData` has to set the bed's two ids first, since later
 * lookups of its record use them; `loadRes` then builds the pictures and adds the plant as an
 * actor of its own. From then on `update` redraws when `farm.changes` has moved on, while
 * `updateLazy` checks the player's position and the offer to unlock. The record itself stays with
 * `mgrFarm` and is read afresh each time.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { ACTOR_RES_TYPE, ActorResNode } from '@/world/actors/ActorResNode';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { random } from '@/zvframework/tools/random';
import { grid_state, grid_type, seed_stage } from '../codes';
import { soilLook } from '../looks';
import { type FarmGrid as Bed, farm } from '../record';
import { FarmGridSeed } from './FarmGridSeed';

/** The area in which a caterpillar crawls, from the middle of the bed's upper edge. */
const GRAZING = { x: [-32, 26], y: [-84, -64] } as const;
/** Seconds that a caterpillar eats before it crawls on, and that each crawl takes. */
const EATING_TIME = 3;
/**
 * 58 and 20 are the width and height of `GRAZING`, so the longest crawl, about 61 units, takes 6.1
 * seconds. Shorter crawls take just as long and are slower.
 */
const CRAWL_TIME = Math.hypot(58, 20) / 10;
const BUG_SCALE = 0.7;
/** Opacity of a sale sign while the player works behind it. */
const SEEN_THROUGH_OPACITY = 60;
/**
 * Ids of the beds whose sign stays opaque wherever the player stands.
 */
const FIRST_ROW = [1, 2, 3, 4];

/** Pictures on a bed. Only the soil (`gridIcon`) is always visible. */
const layers = {
  gridIcon: '',
  gridWater: 'game/farm/wet',
  gridFei: 'game/farm/fertilized',
  gridStay: 'game/farm/underfoot',
  gridGrass: 'game/farm/grass',
  gridUnlockSign: 'game/farm/sign',
  tip: 'game/farm/hybrid',
} as const;
type Layer = keyof typeof layers;
/**
 * Offsets from the middle of the bed's upper edge; layers without an entry sit at [0, 0].
 */
const places: Partial<Record<Layer, [x: number, y: number]>> = { gridUnlockSign: [0, -28], tip: [38, 10] };

/** A bed of a field: shows its state, and notices when the player stands on it. */
export class FarmGrid extends BuildingBase {
  private readonly layers = new Map<Layer, Sprite>();
  private chongzi: Spine | null = null;
  private curPassTime = 0;
  private bChongziMove = false;
  /**
   * The value of `farm.changes` that was drawn last, so that `update` skips the redraw while
   * nothing has changed.
   */
  private shownChange = -1;
  private fieldId = 0;
  private gridId = 0;

  override loadBaseData(): void {
    super.loadBaseData();
    const row = cfg.get_farm_grid_db(this.id)!;
    this.fieldId = row.fieldId;
    this.gridId = row.gridId;
    game.mgrFarm.setGridPos(row.fieldId, row.gridId, this.x, this.middle);
  }
  /**
   * `y` is the upper edge and the bed reaches down from it: with `y` 100 and a height of 80, the
   * middle is at 60.
   */
  private get middle(): number {
    return this.y - this.height / 2;
  }
  private get bed(): Bed {
    return game.mgrFarm.getGridInfo(this.fieldId, this.gridId)!;
  }

  override loadRes(): void {
    Object.assign(this.actorResData, { type: ACTOR_RES_TYPE.node });
    const node = new ActorResNode(this);
    for (const [name, path] of Object.entries(layers) as [Layer, string][]) {
      const [x, y] = places[name] ?? [0, 0];
      const layer = node.addChild(new Node(name)).setAnchorPoint(0.5, 1).setPosition(x, y);
      const sprite = layer.addComponent(Sprite);
      if (path) sprite.loadSpriteFrame(path);
      layer.active = name === 'gridIcon';
      this.layers.set(name, sprite);
    }
    this.setResNode(node);
    // The plant gets the bed's id, by which it finds the same record and this bed's position.
    GameController.ins?.addActor(new FarmGridSeed('FarmGridSeed', this.id, this.parent));
  }

  // ——— updates

  override update(dt: number): void {
    super.update(dt);
    this.moveChongzi(dt);
    if (!this.isResLoaded()) return;
    // Set in each frame, before the early return, so that the marker doesn't depend on
    // `farm.changes`.
    this.show('gridStay', farm.stay?.grid.id === this.id);
    if (this.shownChange === farm.changes) return;
    this.shownChange = farm.changes;
    this.refreshGridInfo();
  }
  override updateLazy(): void {
    if (!this.isResLoaded()) return;
    this.checkRoleStayIn();
    if (!this.active) return;
    // Refreshes even if `farm.changes` is the same, since the sign's opacity depends on where the
    // player stands.
    this.refreshGridInfo();
    if (this.bed.bUnlock || !this.isOnOffer()) {
      this.hideInteractiveTitle();
      return;
    }
    this.showSpecialInteractiveTitle({
      label: '扩建',
      kind: 'talk',
      deed: 'pick',
      place: {
        interactiveDisX: this.width / 2,
        interactiveDisY: this.height / 2,
        titleOffsetX: 0,
        titleOffsetY: -15,
        effX: this.x,
        effY: this.middle,
      },
      onClick: () => game.mgrFarm.tryUnlockGrid(this.fieldId, this.gridId),
    });
  }
  private isOnOffer(): boolean {
    return game.mgrFarm.isGridCanUnlock(this.fieldId, this.gridId) || game.mgrFarm.isNextUnlockGrid(this.id);
  }

  private checkRoleStayIn(): void {
    const role = GameController.ins?.role;
    const bOn = role && Math.abs(role.x - this.x) < this.width / 2 && Math.abs(role.y - this.middle) < this.height / 2;
    // A locked bed counts as left even while the player stands on it.
    if (bOn && this.isCanTriggerOperate()) game.mgrFarm.stayGrid(this.id, this.x, this.middle);
    else game.mgrFarm.leaveGrid(this.id);
  }
  override whenSentTo(): void {
    // Brings `farm.stay` up to date before it is compared, rather than waiting for the next
    // `updateLazy`.
    this.checkRoleStayIn();
    if (farm.stay?.grid.id === this.id) MsgHandler.sendMsg('MSG_FARM_BED_REACHED');
  }
  private isCanTriggerOperate(): boolean {
    return this.bed.bUnlock;
  }

  // ——— looks

  private show(name: Layer, on: boolean): void {
    this.layers.get(name)!.node.active = on;
  }
  private refreshGridInfo(): void {
    const { mgrFarm } = game;
    const { type, state, seedStage, bUnlock, hybridizationItemId } = this.bed;
    const bOnOffer = !bUnlock && this.isOnOffer();
    this.show('gridFei', mgrFarm.isGridFed(this.fieldId, this.gridId));
    this.show('gridWater', type !== grid_type.blue_soil && mgrFarm.isGridWatered(this.fieldId, this.gridId));
    this.show('tip', hybridizationItemId > 0);
    this.show('gridGrass', !bUnlock);
    this.show('gridUnlockSign', bOnOffer);
    if (bOnOffer) this.layers.get('gridUnlockSign')!.node.opacity = this.isRoleBehind() ? SEEN_THROUGH_OPACITY : 255;
    this.letCrawl(bUnlock && state === grid_state.pest && seedStage !== seed_stage.withered);
    this.layers.get('gridIcon')!.loadSpriteFrame(soilLook(this.bed));
  }
  private isRoleBehind(): boolean {
    const role = GameController.ins?.role;
    if (!role || FIRST_ROW.includes(this.gridId)) return false;
    // Covers a strip above the upper edge, as high as the bed itself: for `y` 100 and a height of
    // 80, from 100 to 180.
    return role.y >= this.y && role.y <= this.y + this.height && Math.abs(role.x - this.x) < this.width / 2;
  }

  // ——— animals that eat here

  private letCrawl(on: boolean): void {
    if (on && !this.chongzi) {
      this.chongzi = game.mgrPool.get('spine', 'chongzi');
      // Without a figure from the pool, the next refresh tries again.
      if (!this.chongzi) return;
      this.chongzi.scale = BUG_SCALE;
      this.resNode!.addChild(this.chongzi, 1).setPosition(0, GRAZING.y[0]);
      this.chongzi.play('idle');
    }
    if (this.chongzi) this.chongzi.active = on;
  }
  private moveChongzi(dt: number): void {
    const { chongzi } = this;
    // The eating time stands still while the caterpillar is hidden or crawling.
    if (!chongzi?.active || this.bChongziMove) return;
    this.curPassTime += dt;
    if (this.curPassTime < EATING_TIME) return;
    this.curPassTime = 0;
    this.bChongziMove = true;
    const target = { x: random(...GRAZING.x), y: random(...GRAZING.y) };
    chongzi.play('run');
    // The figure looks left at a positive scale, so a crawl from x 0 to 20 needs -0.7.
    chongzi.scaleX = target.x > chongzi.x ? -BUG_SCALE : BUG_SCALE;
    tween(chongzi)
      .to(CRAWL_TIME, target)
      .call(() => {
        this.bChongziMove = false;
        chongzi.play('idle');
      })
      .start();
  }
}
BuildingBase.registerNpcLogicEntity('FarmGrid', FarmGrid);
