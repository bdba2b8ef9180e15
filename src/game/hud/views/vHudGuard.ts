import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { Layout } from '@/engine/layout';
import type { Actor, Offence } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { askToLeave } from '@/world/work/leaving';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { leadToPoint } from '@/zvframework/leadTo';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type prefab from './vHudGuard.prefab';

/** The tasks of the player's patrol, and how often each was done. */
export class vHudGuard extends hudPart<typeof prefab>() {
  /** The offence to which the player has been sent by a tap. */
  private going: { kind: Offence['kind']; whose: Actor; target: Readonly<Point> | null } | null = null;
  private marked: Actor | null = null;

  override onResourceLoaded(): void {
    // The panel grows downwards from its upper edge.
    const { nodeSGTask, nodePlace } = this;
    nodeSGTask.setAnchorPoint(0.5, 1).setPosition((nodeSGTask.width - nodePlace.width) / 2, 0);
    nodeSGTask.getComponent(Layout)!.updateLayout();
    CustomTween.ring(this.nodeSGSpecialTaskTip);
    registerTouchHandler(this.nodeSGTask1, () => this.goTo('special'));
    registerTouchHandler(this.nodeSGTask2, () => this.goTo('normal'));
  }
  private goTo(kind: Offence['kind']): void {
    const offence = game.mgrSecurityGuard.caseOf(kind);
    if (!offence) return;
    leadToPoint(offence.at);
    this.going = { kind, whose: offence.whose, target: GameController.ins?.role?.target ?? null };
  }
  /** Stops the player if the offence has ended before they arrive. */
  private watchGoal(): void {
    const role = GameController.ins?.role;
    if (!this.going) return;
    const { kind, whose, target } = this.going;
    if (!target || role?.target !== target) this.going = null;
    else if (game.mgrSecurityGuard.caseOf(kind)?.whose !== whose) {
      this.going = null;
      role.stopWalk();
      game.mgrTip.showMsgTip('那边自己没事了，不用去了');
    }
  }
  /** Marks the offender among the passers-by until the player is close. */
  private markCulprit(): void {
    const world = GameController.ins;
    const offence = game.mgrSecurityGuard.caseOf('normal');
    const who = offence && offence.at === offence.whose && !game.mgrHud.actionOf(offence.whose) ? offence.whose : null;
    if (this.marked && this.marked !== who) world?.hideNpcProblem(this.marked);
    this.marked = who;
    if (who) world?.showProblem(who, '', -30, 118);
  }
  protected override onDestroy(): void {
    if (this.marked) GameController.ins?.hideNpcProblem(this.marked);
    super.onDestroy();
  }
  private fillOneSGTask(n: 1 | 2, kind: Offence['kind']): void {
    const { mgrSecurityGuard: guard } = game;
    const pay = cfg.get_SG_patrol_config(1)!;
    const [reward, says, count] =
      kind === 'special'
        ? [pay.stealTaskReward, pay.stealTaskDescShort, guard.getPatrolSpecialTaskFinishCount()]
        : [pay.normalTaskReward, pay.normalTaskDescShort, guard.getPatrolNormalTaskFinishCount()];
    this[`labelReward${n}`].string = `奖励${formatNumToStr(reward)}块`;
    this[`labelDesc${n}`].string = `${says}(完成${count}次)`;
    const offence = guard.caseOf(kind);
    this[`labelCall${n}`].string = offence?.says ?? '街上没毛病，接着走';
    this[`nodeGo${n}`].active = offence !== undefined;
  }

  protected override refresh(): void {
    if (!cfg.get_SG_patrol_config(1)) return;
    this.watchGoal();
    this.markCulprit();
    const bSpecial = game.mgrSecurityGuard.isHavePatrolSpecialTask();
    this.nodeSGTask1.active = bSpecial;
    this.nodeSGSpecialTaskTip.active = bSpecial;
    if (bSpecial) this.fillOneSGTask(1, 'special');
    this.fillOneSGTask(2, 'normal');
  }

  onTouchButtonSGEnd(): void {
    const { mgrSecurityGuard: guard } = game;
    const says = `巡逻现在收工？走了多久算多久，工资${formatNumToStr(guard.getJobProfit())}块。`;
    askToLeave({ says, stay: '接着走', leave: '收工', onLeave: () => guard.isWorking() && guard.endPatrol() });
  }
  onTouchButtonSGPhone(): void {
    game.mgrDirector.openDialog('vPhoneDialog', { appViewName: 'vPhoneSecurityGuard' } as object);
  }
}
