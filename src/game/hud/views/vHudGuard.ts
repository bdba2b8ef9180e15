import { cfg } from '@/cfg';
import { Layout } from '@/engine/layout';
import type { Touch } from '@/engine/touch';
import type { Offence } from '@/world/actors/Actor';
import { hudPart } from '@/world/HudPart';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type prefab from './vHudGuard.prefab';

/** On patrol: what there is to do, and how often it was done. */
export class vHudGuard extends hudPart<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // It hangs from its upper edge, with one task or two.
    this.nodeSGTask.setAnchorPoint(0.5, 1).setPosition(0, 0);
    this.nodeSGTask.getComponent(Layout)!.updateLayout();
    CustomTween.ring(this.nodeSGSpecialTaskTip);
    registerTouchHandler(this.nodeSGTask1, (touch) => touch.isClick() && this.goTo('special'));
    registerTouchHandler(this.nodeSGTask2, (touch) => touch.isClick() && this.goTo('normal'));
  }
  private goTo(kind: Offence['kind']): void {
    const offence = game.mgrSecurityGuard.nearestOffence(kind);
    if (offence) MsgHandler.sendMsg('MSG_MOVE_TO_POS', offence.at);
  }
  private call(n: 1 | 2, kind: Offence['kind']): void {
    const offence = game.mgrSecurityGuard.nearestOffence(kind);
    this[`labelCall${n}`].string = offence?.says ?? '街上没毛病, 接着走';
    this[`nodeGo${n}`].active = offence !== undefined;
  }

  protected override refresh(): void {
    const { mgrSecurityGuard: guard } = game;
    const pay = cfg.get_SG_patrol_config(1);
    if (!pay) return;
    const bSpecial = guard.isHavePatrolSpecialTask();
    this.nodeSGTask1.active = bSpecial;
    this.nodeSGSpecialTaskTip.active = bSpecial;
    this.labelReward1.string = `奖励${pay.stealTaskReward}块`;
    this.labelDesc1.string = `${pay.stealTaskDescShort}(完成${guard.getPatrolSpecialTaskFinishCount()}次)`;
    if (bSpecial) this.call(1, 'special');
    this.call(2, 'normal');
    this.labelReward2.string = `奖励${pay.normalTaskReward}块`;
    this.labelDesc2.string = `${pay.normalTaskDescShort}(完成${guard.getPatrolNormalTaskFinishCount()}次)`;
  }

  onTouchButtonSGPhone(touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vPhoneDialog', { appViewName: 'vPhoneSecurityGuard' } as object);
  }
}
