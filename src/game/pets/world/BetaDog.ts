import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Animal } from '@/world/actors/Animal';
import { farFromRole } from '@/world/actors/Following';
import { NPCBase } from '@/world/actors/NPCBase';
import { PathWalk } from '@/world/actors/PathWalk';
import { type TitlePlace, theWorld } from '@/world/actors/theWorld';
import { isReached, reachFor } from '@/world/role/reachFor';
import { E_TASK_STATE } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { wanderers } from '@/zvframework/leadTo';
import type { BetaDogRow } from '../rows';
import { isAfterDog, scent } from './chase';

const title: TitlePlace = { interactiveDisX: 50, interactiveDisY: 60, titleOffsetX: 0, titleOffsetY: 66 };
/** Answer to a player who wants to be led to the running dog. */
const AHEAD = '它见人就跑，得自己追';
/** Motions of the dog while it waits for the player. */
const TEASES = ['happy', 'roll', 'happy'] as const;
/**
 * `LEVEL`: distance at which the player has drawn level with the dog. `FRESH`: seconds for which the dog must have run first, so that it can't be
 * caught as soon as it sets out.
 */
const [LEVEL, FRESH] = [55, 1.5];

/**
 * A dog that has run away with something. It waits at each corner until the player is near, and gives up at the last one or where the player draws
 * level with it. The player runs a little faster than the dog, so a shorter way lets them draw level.
 */
class BetaDog extends Animal {
  private row: BetaDogRow | undefined = this.findRow(E_TASK_STATE.Executing) ?? cfg.get_beta_dog_db(1);
  private readonly way = new PathWalk();
  private target: Point | null = null;
  /** Seconds since the dog ran off. */
  private running = 0;
  private bShown = false;

  override loadBaseData(): void {
    super.loadBaseData();
    this.stand();
    wanderers.betaDog = {
      where: () => (this.destroyed || !this.bShown ? undefined : { ...this.position }),
      tells: () => AHEAD,
      // The game leads the player to the dog only while the dog waits. Once it runs, the player has to chase it without help.
      atHand: () => {
        const bByHand = isAfterDog() && !this.isTired;
        if (bByHand) game.mgrTip.showMsgTip(AHEAD);
        return bByHand;
      },
    };
  }
  override get moveSpeed(): number {
    return cfg.get_beta_dog_db(1)?.dogMoveSpeed ?? 0;
  }
  private findRow(...states: number[]): BetaDogRow | undefined {
    return Object.values(cfg.get_beta_dog_db_map()).find(({ taskId }) => states.includes(game.mgrPlot.getTaskState(taskId)));
  }
  private get places(): readonly string[] {
    return this.row?.movePoint ?? [];
  }
  private get last(): number {
    return this.places.length - 1;
  }
  private get isTired(): boolean {
    return this.bShown && !this.target && game.mgrPet.getCurBetaTaskStage() >= this.last && game.mgrPet.isChaseDog();
  }
  /** Puts the dog at the corner that it has reached. */
  private stand(): void {
    const point = game.mgrGame.getPathPointData(this.places[Math.min(game.mgrPet.getCurBetaTaskStage(), this.last)] ?? '');
    if (point) this.setPosition(point.x, point.y);
  }

  override update(dt: number): void {
    const { mgrPet, mgrPlot, mgrPerform } = game;
    const { row } = this;
    if (!row || mgrPlot.getTaskState(row.taskId) !== E_TASK_STATE.Executing) {
      this.leave();
      return;
    }
    if (!this.bShown) {
      this.bShown = true;
      this.stand();
      this.carry(cfg.get_item_template_db(row.itemId)?.icon ?? '');
      mgrPet.setChaseState(true);
    }
    this.opacity = mgrPerform.isPerforming() ? 0 : 255;
    const stage = mgrPet.getCurBetaTaskStage();
    const bNear = farFromRole(this) < row.detectDistance;
    if (bNear) scent();
    if (this.target) this.run(this.target, dt);
    else if (stage < this.last && bNear) {
      this.target = game.mgrGame.getPathPointData(this.places[stage + 1]!) ?? null;
      this.running = 0;
      theWorld.current?.role?.playBubble('站住！');
    } else this.passTime(dt, 'idle', stage < this.last ? TEASES : ['wo']);
  }
  private run(target: Point, dt: number): void {
    this.running += dt;
    if (this.running > FRESH && farFromRole(this) < LEVEL) {
      this.giveUp();
      return;
    }
    const state = this.way.step(this, target, dt);
    if (state === 'walking') return;
    // If there is no path, the dog is put at the corner.
    if (state === 'lost') this.setPosition(target.x, target.y);
    this.target = null;
    game.mgrPet.addCurBetaTaskStage();
  }
  /** Lies down on the spot, as it does at the last corner. */
  private giveUp(): void {
    this.target = null;
    game.mgrPet.tireDog(this.last);
    theWorld.current?.role?.playBubble('跑平了！给我吧。');
  }
  /** Hides the dog until its next task, and ends the chase. */
  private leave(): void {
    this.opacity = 0;
    const { mgrPet } = game;
    if (!this.bShown && !mgrPet.isChaseDog()) return;
    this.bShown = false;
    this.target = null;
    mgrPet.setChaseState(false);
    mgrPet.clearCurBetaTaskStage();
    this.hideInteractiveTitle();
  }

  override updateLazy(): void {
    if (!this.bShown) this.row = this.findRow(E_TASK_STATE.locked, E_TASK_STATE.Executing) ?? this.row;
    if (this.isTired && !isReached(this))
      this.showSpecialInteractiveTitle({ label: '抓捕', kind: 'catch', deed: 'raised-hand', place: title, onClick: () => this.catchIt() });
    else this.hideInteractiveTitle();
  }
  private catchIt(): void {
    const { row } = this;
    if (!row || !game.mgrPet.isChaseDog()) return;
    const { itemId } = row;
    reachFor(this, () => {
      if (!game.mgrPet.isChaseDog()) return;
      game.mgrPet.setChaseState(false);
      this.carry('');
      game.mgrBag.giveAndShow([[itemId, 1]]);
    });
    this.updateLazy();
  }
}
NPCBase.registerNpcLogicEntity('betaDog', BetaDog);
