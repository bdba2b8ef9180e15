import { cfg } from '@/cfg';
import { Layout } from '@/engine/layout';
import type { Touch } from '@/engine/touch';
import { hudPart } from '@/world/HudPart';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import type prefab from './vHudGuard.prefab';

/** On patrol: what there is to do, and how often it was done. */
export class vHudGuard extends hudPart<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    // It hangs from its upper edge, with one task or two.
    this.nodeSGTask.setAnchorPoint(0.5, 1).setPosition(0, 0);
    this.nodeSGTask.getComponent(Layout)!.updateLayout();
    CustomTween.ring(this.nodeSGSpecialTaskTip);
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
    this.labelReward2.string = `奖励${pay.normalTaskReward}块`;
    this.labelDesc2.string = `${pay.normalTaskDescShort}(完成${guard.getPatrolNormalTaskFinishCount()}次)`;
  }

  onTouchButtonSGPhone(touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vPhoneDialog', { appViewName: 'vPhoneSecurityGuard' } as object);
  }
}
