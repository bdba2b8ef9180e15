import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { fillNeed } from './needSlot';
import type prefab from './vHappyFightSupply.prefab';

interface Context {
  idx: number;
  /** `delay`: seconds between two complaints. `wait`: seconds for which each one is shown. */
  delay: number;
  wait: number;
  fOnClickRefresh(gridIdx: number): void;
  fOnClickSupply(gridIdx: number): void;
}

/** A food order: the complaint of the robot, the items that help, and the reward. */
export class vHappyFightSupply extends view<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { delay, wait } = this.context;
    tween(this.nodeBubble)
      .set({ scale: 0 })
      .delay(delay / 2)
      .to(0.3, { scale: 1 }, ease.backOut)
      .delay(wait)
      .to(0.3, { scale: 0 }, ease.backIn)
      .delay(delay / 2)
      .repeat()
      .start();
  }
  @requireResourceLoaded
  fillData(): void {
    const { mgrHappyFight, mgrBag } = game;
    const supplyId = mgrHappyFight.getSupplyIdByGridIdx(this.context.idx);
    this.spriteIcon.loadSpriteFrame(cfg.get_robot_db(mgrHappyFight.getRobotId())?.header ?? '');
    this.nodeTagDouble.active = mgrHappyFight.getSupplyDoubleCount() > 0;
    const row = cfg.get_happy_fight_robot_supply_db(supplyId);
    if (!row) {
      console.error('不存在补给', supplyId);
      return;
    }
    for (const [i, slot] of this.nodeNeed.children.entries()) {
      const need = row.needItems[i];
      slot.active = need !== undefined;
      if (need) fillNeed(slot, need[0], mgrBag.getItemAmount(need[0]), need[1]);
    }
    const [itemId, amount] = row.rewardItem;
    this.spriteRewardItem.loadSpriteFrame(cfg.get_item_template_db(itemId)!.icon);
    this.labelRewardItem.string = `${amount}`;
    this.labelRewardExp.string = `${row.rewardExp}`;
    this.labelBubble.string = row.desc;
  }
  onTouchButtonRefresh(): void {
    this.context.fOnClickRefresh(this.context.idx);
  }
  onTouchButtonSupply(): void {
    this.context.fOnClickSupply(this.context.idx);
  }
}
