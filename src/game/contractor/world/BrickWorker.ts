import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { area, deco, say } from '@/kit/words';
import { DailyScene } from '@/world/actors/DailyScene';
import { NPCBase } from '@/world/actors/NPCBase';
import { PassingWords } from '@/world/actors/PassingWords';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { FadeInAction } from '@/world/behaviour/actions/FadeInAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import { PauseAction } from '@/world/behaviour/actions/PauseAction';
import { BTPrioritySelector } from '@/world/behaviour/BTPrioritySelector';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { randomOne } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';

const FACTORY = 'materialsFactoryWorker';
const SPEED = 100;
/** Distance at which a worker notices the player. */
const SEES = 200;
/**
 * `LOW_LOYALTY`: loyalty below which a worker turns away from the player. `HIGH_LOYALTY`: loyalty from which the worker walks with a spring in the
 * step.
 */
const LOW_LOYALTY = 20;
const HIGH_LOYALTY = 60;

/** One of the contractor's workers in the streets. After a good day they wait by the factory with something to tell. */
abstract class BrickWorker extends NPCBase {
  protected abstract readonly workerId: string;
  /** Seconds that the worker waits by the factory for the player, and how many of them are left. */
  readonly showTipDuration = 20;
  restShowTime = 0;
  private bStandCompany = false;
  private bFitCondition = false;
  private nodeTip: Node | null = null;
  private readonly words = new PassingWords(this);
  private scene!: DailyScene;
  protected home!: Point;

  override loadBaseData(): void {
    super.loadBaseData();
    // Moves also out of sight, because the way home from the factory is long and the player doesn't come along.
    this.bGlobalUpdate = true;
    this.setContentSize(72, 115);
    this.home = game.mgrGame.npcDatas[game.mgrGame.mapId]?.[this.name]?.[this.id] ?? { ...this.position };
    this.scene = new DailyScene(this, this.home);
    MsgHandler.registerListeners(this, { MSG_SHOW_WORKER_TIP: (workerId) => workerId === this.workerId && this.showTip() });
  }
  /** Where the worker goes to be out of sight. */
  protected get hiding(): Point | undefined {
    return this.spot;
  }
  protected get spot(): Point | undefined {
    return game.mgrGame.getPathPointData(this.name);
  }

  // ——— behaviour

  override createAITree(): void {
    const goTo = (place: () => Point | undefined) => [
      new CallbackAction(() => this.database!.setData('target', place())),
      new PathFindingAction(this),
      new CallbackAction(() => this.playIdleAnim()),
    ];
    this.root = new BTPrioritySelector();
    this.root.setTree([
      new BTSequence(new BTPreconditionFun(() => this.bStandCompany)),
      [new CustomBTAction(() => this.standByFactory(), this.waitForEar, null, this)],
      ...this.scene.branch,
      new BTSequence(new BTPreconditionFun(() => this.bFitCondition)),
      [new FadeInAction(this), ...goTo(() => this.spot), new PauseAction(this)],
      new BTSequence(),
      [...goTo(() => this.hiding), new CallbackAction(() => this.vanish()), new PauseAction(this)],
    ]);
  }
  private vanish(): void {
    this.opacity = 0;
  }

  private showTip(): void {
    this.restShowTime = this.showTipDuration;
    this.bStandCompany = true;
    this.standByFactory();
  }
  private standByFactory(): void {
    const { x, y } = game.mgrGame.getPathPointData(FACTORY)!;
    this.setPosition(x, y);
    this.opacity = 255;
    this.playIdleAnim();
    if (this.nodeTip) this.nodeTip.active = true;
  }
  /** Counts down while the worker waits for the player. The time stands still while a story is told. */
  private waitForEar(dt: number): boolean {
    if (this.nodeTip?.active && !DialogBase.CUR_VIEWS.vStoryDialog) this.restShowTime -= dt;
    if (this.restShowTime <= 0) this.goHome();
    return this.bStandCompany;
  }
  private goHome(): void {
    this.bStandCompany = false;
    if (this.nodeTip) this.nodeTip.active = false;
  }
  private tell(): void {
    const storyId = randomOne(cfg.get_worker_db(this.workerId)?.storyIds);
    if (storyId) game.mgrStory.playStory(storyId, null, null, () => this.goHome());
  }

  // ——— look and movement

  override loadRes(): void {
    super.loadRes();
    this.resNode!.registerInstallEndCallback(() => this.wearTip());
    this.resNode!.registerUninstallEndCallback(() => {
      this.nodeTip?.destroy();
      this.nodeTip = null;
    });
  }
  private wearTip(): void {
    const tip = area({ width: 60, height: 60 }, [deco('callProblem', { x: 0, y: 0 }), say('!', 'name', { color: color.white, x: 0, y: 5 })]).build();
    tip.name = 'nodeTip';
    tip.y = 112;
    tip.active = this.bStandCompany;
    registerTouchHandler(tip, () => this.tell());
    tween(tip).by(0.3, { y: 5 }, ease.sineInOut).by(0.3, { y: -5 }, ease.sineInOut).delay(0.4).repeat().start();
    this.nodeTip = this.resNode!.addChild(tip);
  }

  private get loyalty(): number {
    return game.mgrContracter.getWorkerInfo(this.workerId)?.favorability ?? LOW_LOYALTY;
  }
  override get moveSpeed(): number {
    return this.acting?.moveSpeed || SPEED;
  }
  override playIdleAnim(): void {
    this.resNode?.spine?.play('banyun_idle');
  }
  /** Walks with a spring in the step if loyalty is high, and drags the feet if it is low. */
  override playMoveAnim(): void {
    const spine = this.resNode?.spine;
    spine?.play('banyun_walk');
    spine?.setTimeScale(this.loyalty < LOW_LOYALTY ? 0.7 : this.loyalty >= HIGH_LOYALTY ? 1.4 : 1);
  }

  override updateLazy(): void {
    if (game.mgrPerform.isPerforming()) {
      super.updateLazy();
      return;
    }
    // The sign that the worker has something to tell mustn't be covered by a bubble or a name.
    if (!this.nodeTip?.active) {
      this.showGenerallInteractiveTitle();
      if (!this.scene.isOn) this.words.updateDialogue();
    }
    if (!this.active) return;
    const row = game.mgrGame.getNpcFeedbackConfig(this.interactiveName);
    this.bFitCondition = !game.mgrGame.isPunishing(this.name) && row !== undefined && Condition.holds(row.Condition, this.interactiveName);
    this.lookAtRole();
  }
  /** Turns towards the player, or away from them if loyalty is low. */
  private lookAtRole(): void {
    const role = GameController.ins?.role;
    if (!role || this.acting || this.scene.isOn || this.database?.getData('target')) return;
    const away = role.x - this.x;
    if (Math.abs(away) < SEES && Math.abs(role.y - this.y) < SEES) this.forward(this.loyalty < LOW_LOYALTY ? -away : away);
  }
}

class NPCBrickWorker1 extends BrickWorker {
  protected readonly workerId = '1';
}
class NPCBrickWorker3 extends BrickWorker {
  protected readonly workerId = '3';

  protected override get hiding(): Point {
    return this.home;
  }
}
NPCBase.registerNpcLogicEntity('NPCBrickWorker1', NPCBrickWorker1);
NPCBase.registerNpcLogicEntity('NPCBrickWorker3', NPCBrickWorker3);
