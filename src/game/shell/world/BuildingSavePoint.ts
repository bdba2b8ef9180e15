import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { BuildingSavePointBack } from './BuildingSavePointBack';

const STATE = { idle: 1, roleEnter: 2, afterSave: 3, roleLeave: 4 } as const;
/** How near the player has to stand, to the sides and up and down. */
const REACH = { x: 25, y: 15 };
/** Seconds that he has to stay, and that the save takes to show. */
const STAY = 2;
const SHOW = 0.9;
/** How far the star has risen while each of them plays: from the pavement to over the player's head. */
const HEIGHTS = { idle01: 0, bianda: 98, idle02: 98, bianxiao: 0 } as const;
export type StarAnimation = keyof typeof HEIGHTS;
/** Map units behind the star. */
const BEHIND = 22;

/** A star on the pavement: whoever stops on it has saved. */
export class BuildingSavePoint extends BuildingBase {
  private _state: number = STATE.idle;
  private _standTime = 0;
  private saved = false;
  private back: BuildingSavePointBack | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.back = GameController.ins!.addBuildingSavePointBack(this.id) as BuildingSavePointBack;
    this.back.standBehind(this, BEHIND);
    MsgHandler.registerListeners(this, { MSG_FLY_TO_SAVE_POINT: this.onMsgFlyToSavePoint });
  }
  override destory(): void {
    MsgHandler.removeListeners(this);
    super.destory();
  }
  /** Who was put here by a save does not save again. */
  private onMsgFlyToSavePoint(): void {
    if (!this.isRoleInside()) return;
    this._standTime = STAY;
    this.saved = true;
    this._state = STATE.afterSave;
    this.setAnimation('idle02');
  }
  private isRoleInside(): boolean {
    const role = GameController.ins?.role;
    return Boolean(role) && Math.abs(role!.x - this.x) < REACH.x && Math.abs(role!.y - this.y) < REACH.y;
  }
  /** The light behind the player does the same. */
  private setAnimation(name: StarAnimation): void {
    this.back?.setAnimation(`${name}_b`);
    const picture = this.resNode;
    if (!picture) return;
    stopTweens(picture);
    tween(picture)
      .to(0.4, { y: this.y + HEIGHTS[name] }, ease.backOut)
      .start();
  }

  override update(dt: number): void {
    if (!this.isRoleInside()) {
      if (this._state !== STATE.idle) this.leave();
      return;
    }
    if (this._state === STATE.idle) {
      this._state = STATE.roleEnter;
      this.setAnimation('bianda');
    }
    this._standTime += dt;
    if (!this.saved && this._standTime >= STAY) this.saveGame();
    if (this._state === STATE.roleEnter && this._standTime >= STAY + SHOW) {
      this._state = STATE.afterSave;
      this.setAnimation('idle02');
    }
  }
  private saveGame(): void {
    this.saved = true;
    game.mgrTask.commitData('MSG_POINT_SAVE_RECORD', 1);
    game.mgrGame.setSavePointPos(GameController.ins!.role!.position);
    game.mgrRecord.tryWriteCurRecord();
  }
  private leave(): void {
    this._state = STATE.idle;
    this._standTime = 0;
    this.saved = false;
    this.setAnimation('bianxiao');
  }
}
BuildingBase.registerNpcLogicEntity('BuildingSavePoint', BuildingSavePoint);
