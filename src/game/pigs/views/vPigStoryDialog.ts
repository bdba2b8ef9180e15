import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import { tween } from '@/engine/tween';
import { GameController } from '@/world/control/GameController';
import { addPlayer } from '@/world/role/addPlayer';
import { SteeringKeys } from '@/world/role/SteeringKeys';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { clamp } from '@/zvframework/tools/data';
import { pDistance } from '@/zvframework/tools/geometry';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPigStoryDialog.prefab';

const SPEED = 120;
/** Distance within which 马村长 can be spoken to. */
const HEARING = 300;
/** Borders of the village green. */
const GREEN = { left: -480, right: 480, bottom: -262, top: -40 } as const;
/** Story tasks of the steps, and the stories told at each of them. */
const [COME, AGREE, OPEN_BOX] = [19_030_002, 19_030_003, 19_030_004] as const;
const TALKS = { agree: 19_030_010, box: 19_030_030, drive: 19_030_035 } as const;
/** Row of `currency2_loading_db` with the place where the road home begins. */
const LANE = 16;

/** The village where the player meets 马村长 and gets the first pigs. */
export class vPigStoryDialog extends dialog<typeof prefab>() {
  private role!: Spine;
  private direction: Point = { x: 0, y: 0 };
  private readonly keys = new SteeringKeys();
  private bTalking = false;
  private hideWords: Timer | null = null;

  override isShadowEnabled(): boolean {
    return false;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.role = addPlayer(this.nodeRole, 0.6);
    this.figureHead.show('VillageHead', 'idle');
    this.figurePig1.show('pig', 'roll');
    this.figurePig2.show('pigSpotted', 'happy');
    this.say('......', 2);
    this.nodeTitle.scale = 0;
    tween(this.nodeTitle).to(0.6, { scale: 1 }, ease.backOut).delay(2).to(1, { opacity: 0 }).start();
    MsgHandler.registerListeners(this, {
      MSG_DREAM_ROLE_MOVE: (to) => this.head(to),
      MSG_DREAM_ROLE_MOVE_END: () => this.head({ x: 0, y: 0 }),
      MSG_ON_KEY_DOWN: (key) => this.onKey(key, true),
      MSG_ON_KEY_UP: (key) => this.onKey(key, false),
      CLOSE_PIG_STORY: () => this.goHome(),
    });
    // The task is done by talking to 马村长.
    registerTouchHandler(this.nodeMainTask, () => this.onTouchButtonPao());
    this.showTask();
  }

  // ——— walking

  private head(to: Point): void {
    this.direction = { x: to.x, y: to.y };
    if (to.x !== 0) this.role.scaleX = -Math.sign(to.x) * Math.abs(this.role.scaleX);
  }
  private onKey(key: string, bDown: boolean): void {
    const direction = this.keys.turn(key, bDown);
    if (direction) this.head(direction);
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    const { x, y } = this.direction;
    const bMoving = !this.bTalking && (x !== 0 || y !== 0);
    const { nodeRole, nodeHead } = this;
    if (bMoving) {
      nodeRole.x = clamp(nodeRole.x + x * SPEED * dt, GREEN.left, GREEN.right);
      nodeRole.y = clamp(nodeRole.y + y * SPEED * dt, GREEN.bottom, GREEN.top);
    }
    this.role.play(bMoving ? 'ty_walk' : 'ty_idle');
    for (const one of [nodeRole, nodeHead, this.nodePig1, this.nodePig2]) one.zIndex = Math.round(2000 - one.y);
    this.buttonPao.node.active = !this.bTalking && pDistance(nodeRole, nodeHead) < HEARING;
    this.showTask();
  }

  // ——— tasks

  private showTask(): void {
    const { mgrPlot } = game;
    let task = '与村长达成合作';
    mgrPlot.obtainTaskReward(COME);
    if (mgrPlot.isTaskFinished(AGREE)) {
      mgrPlot.obtainTaskReward(AGREE);
      task = '开个盲盒';
    }
    if (mgrPlot.isTaskFinished(OPEN_BOX)) {
      mgrPlot.obtainTaskReward(OPEN_BOX);
      task = '前往养猪场';
    }
    if (this.labelTask.string !== task) this.labelTask.string = task;
  }
  onTouchButtonPao(): void {
    if (this.bTalking) return;
    const { mgrPlot, mgrStory } = game;
    const bReady = mgrPlot.isTaskFinished(AGREE) && mgrPlot.isTaskFinished(OPEN_BOX);
    const talk = bReady ? TALKS.drive : mgrPlot.isTaskFinished(AGREE) ? TALKS.box : TALKS.agree;
    this.bTalking = true;
    mgrStory.playStory(talk, '', null, () => {
      this.bTalking = false;
      if (bReady) this.drive();
    });
  }
  private drive(): void {
    this.bTalking = true;
    // The first pigs come along on the way home.
    game.mgrPig.generateInitPig();
    this.nodeBlack.active = true;
    this.nodeBlack.opacity = 0;
    tween(this.nodeBlack)
      .to(2, { opacity: 255 })
      .call(() => {
        GameController.ins?.transmitToFunc(cfg.get_currency2_loading_db(LANE)?.targetPos ?? '');
        this.closeDialog(true);
        game.mgrDirector.openDialog('vPigBackDialog');
      })
      .start();
  }

  /** Leaves the village. An unfinished talk begins anew at the next visit. */
  private goHome(): void {
    DialogBase.CUR_VIEWS.vStoryDialog?.closeDialog(true);
    this.closeDialog();
  }

  /** Shows words of 马村长 in place of the last ones. */
  private say(words: string, seconds: number): void {
    this.hideWords?.stop();
    this.richTextTip.string = words || '没有找到对话!';
    const { nodePaopao } = this;
    nodePaopao.active = true;
    nodePaopao.scale = 0;
    tween(nodePaopao).to(0.3, { scale: 1 }, ease.backOut).start();
    this.hideWords = Timer.callLater(seconds, () => {
      if (this.isValid) nodePaopao.active = false;
    });
  }
}
