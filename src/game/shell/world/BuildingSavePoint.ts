import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

const STATE = { idle: 1, roleEnter: 2, afterSave: 3, roleLeave: 4 } as const;
/** How near the player has to stand, to the sides and up and down. */
const REACH = { x: 25, y: 15 };
/** Seconds that he has to stay, and that the save takes to show. */
const STAY = 2;
const SHOW = 0.9;
const LARGE = 1.22;

/** A star on the pavement: whoever stops on it has saved. */
export class BuildingSavePoint extends BuildingBase {
  private _state: number = STATE.idle;
  private _standTime = 0;
  private saved = false;

  override loadBaseData(): void {
    super.loadBaseData();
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
    this.swell(LARGE);
  }
  private isRoleInside(): boolean {
    const role = GameController.ins?.role;
    return Boolean(role) && Math.abs(role!.x - this.x) < REACH.x && Math.abs(role!.y - this.y) < REACH.y;
  }
  private swell(scale: number): void {
    const picture = this.resNode;
    if (!picture) return;
    stopTweens(picture);
    tween(picture).to(0.4, { scale }, ease.backOut).start();
  }

  override update(dt: number): void {
    if (!this.isRoleInside()) {
      if (this._state !== STATE.idle) this.leave();
      return;
    }
    if (this._state === STATE.idle) {
      this._state = STATE.roleEnter;
      this.swell(LARGE);
    }
    this._standTime += dt;
    if (!this.saved && this._standTime >= STAY) this.saveGame();
    if (this._standTime >= STAY + SHOW) this._state = STATE.afterSave;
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
    this.swell(1);
  }
}
BuildingBase.registerNpcLogicEntity('BuildingSavePoint', BuildingSavePoint);
