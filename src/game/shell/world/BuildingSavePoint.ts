import { BuildingBase } from '@/world/actors/BuildingBase';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { DelayAction } from '@/world/behaviour/actions/DelayAction';
import { PlayAnimationAction } from '@/world/behaviour/actions/PlayAnimationAction';
import { BTParallelFlexible } from '@/world/behaviour/BTParallelFlexible';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { BuildingSavePointBack } from './BuildingSavePointBack';
import { registerPart, SavePointPart } from './SavePointPart';

const STATE = { idle: 1, roleEnter: 2, afterSave: 3, roleLeave: 4 } as const;
/** Map units from the middle within which the player has to stand. */
const REACH = { x: 25, y: 15 };
/** Map units from the middle to which the star and its ring are seen. */
const RIM = { x: 48, y: 34 };
/**
 * Seconds that the player has to stay. `STOPS`: seconds after which the star speaks, so that it says nothing to players who run across. `SHOW`:
 * seconds for which the save is shown.
 */
const STAY = 2;
const STOPS = 0.5;
const SHOW = 0.9;
/** Map units by which the back half lies behind the front half. */
const BEHIND = 22;

/** A star on the pavement that saves the game when the player stops on it. */
export class BuildingSavePoint extends SavePointPart {
  private _state: number = STATE.idle;
  /** Seconds since the player stepped onto it; 0 while they are away. */
  private _standTime = 0;
  private bKnown = false;
  private back!: BuildingSavePointBack;

  override loadBaseData(): void {
    super.loadBaseData();
    this.back = GameController.ins!.addBuildingSavePointBack(this.id) as BuildingSavePointBack;
    this.back.setContentSize(this.width, this.height);
    this.back.setAnchorPoint(this.anchorX, this.anchorY);
    this.back.setPosition(this.x, this.y + BEHIND);
    MsgHandler.registerListeners(this, { MSG_FLY_TO_SAVE_POINT: this.onMsgFlyToSavePoint });
  }
  override destory(): void {
    MsgHandler.removeListeners(this);
    super.destory();
  }
  /** A player who was placed here by a save doesn't save again. */
  onMsgFlyToSavePoint(): void {
    if (!this.isRoleInside()) return;
    this._state = STATE.afterSave;
    this._standTime = 1;
  }
  private isRoleInside(reach = REACH): boolean {
    const role = GameController.ins?.role;
    return Boolean(role) && Math.abs(role!.x - this.x) < reach.x && Math.abs(role!.y - this.y) < reach.y;
  }
  /** Tells a player who has stopped at the edge of the star where to stand. */
  override updateInSight(): void {
    super.updateInSight();
    if (this._state === STATE.idle && !this.isRoleInside() && this.isRoleInside(RIM)) this.greet('存档星：站到正中间两秒，进度就存好。');
  }

  /** Plays the animation on the back half as well. */
  override setAnimation(name: string, loop = true, onEnd?: () => void): void {
    this.back.setAnimation(`${name}_b`, loop);
    super.setAnimation(name, loop, onEnd);
  }
  override playAnim(name: string, _dt?: number, loop?: boolean, onEnd?: () => void): void {
    this.setAnimation(name, loop, onEnd);
  }

  override createAITree(): void {
    const when = (test: () => boolean) => new BTPreconditionFun(test);
    const go = (state: number) =>
      new CallbackAction(() => {
        this._state = state;
        this._standTime = 0;
      });
    const grow = (dt: number) => {
      this._standTime += dt;
      return true;
    };
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTParallelFlexible(when(() => this.isRoleInside())),
      [
        new BTPrioritySelector(),
        [
          new BTSequence(when(() => this._standTime <= 0)),
          [go(STATE.roleEnter)],
          new BTSequence(when(() => this._state === STATE.roleEnter)),
          [
            new CallbackAction(() => this.setAnimation('bianda', false)),
            new DelayAction(STOPS, STOPS),
            new CallbackAction(() => this.greet()),
            new DelayAction(STAY - STOPS, STAY - STOPS),
            new CallbackAction(() => this.saveGame()),
            new DelayAction(SHOW, SHOW),
            new CallbackAction(() => {
              this._state = STATE.afterSave;
            }),
          ],
          new BTSequence(when(() => this._state === STATE.afterSave)),
          [new PlayAnimationAction(this, 'idle02')],
        ],
        // Comes after the steps, so that a new visitor's time begins with this frame.
        new CustomBTAction(null, grow, null, this),
      ],
      new BTPrioritySelector(),
      [
        new BTSequence(when(() => this._standTime > 0)),
        [go(STATE.roleLeave)],
        new BTSequence(when(() => this._state === STATE.roleLeave)),
        [new PlayAnimationAction(this, 'bianxiao', false), go(STATE.idle)],
        new BTSequence(when(() => this._state === STATE.idle)),
        [new PlayAnimationAction(this, 'idle01')],
      ],
    ]);
  }
  private greet(words = '存档星亮了：站两秒，进度就存好。'): void {
    if (this.bKnown || GameController.ins?.role?.isWalking) return;
    game.mgrTip.showMsgTip(words);
    this.bKnown = true;
  }
  private saveGame(): void {
    game.mgrTask.commitData('MSG_POINT_SAVE_RECORD', 1);
    game.mgrGame.setSavePointPos(GameController.ins!.role!.position);
    game.mgrTip.showMsgTip(game.mgrRecord.tryWriteCurRecord() ? '存好了。到这会儿为止，都记下了。' : '没存上，过一会儿再来站站。');
  }
}
BuildingBase.registerNpcLogicEntity('BuildingSavePoint', BuildingSavePoint);
registerPart('BuildingSavePoint', 'savePoint', 'idle02');
