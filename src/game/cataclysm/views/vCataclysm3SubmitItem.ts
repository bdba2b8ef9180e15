import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { lookLike } from '@/kit/words';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { sourceOf } from '../farmland/sources';
import type prefab from './vCataclysm3SubmitItem.prefab';

const [SHORT, ENOUGH] = [0xc03910, 0x096018];

/** Food or clothing that the town asks for. */
export class vCataclysm3SubmitItem extends view<typeof prefab, { fOnClick?(submitId: number): void }>() {
  private submitId = 0;
  private source: ReturnType<typeof sourceOf>;

  @requireResourceLoaded
  fillData(submitId: number): void {
    this.submitId = submitId;
    const row = cfg.get_submit_materials_db(submitId);
    if (!row) return;
    const [itemId, amount] = row.submitItem;
    const thing = cfg.get_item_template_db(itemId)!;
    const [have, need] = [Math.floor(game.mgrBag.getItemAmount(itemId)), game.mgrCataclysm2.calcDiscountValue(amount)];
    show(this.spriteIcon, thing.icon);
    this.labelName.string = thing.name;
    this.labelHaveAmount.string = String(have);
    this.labelHaveAmount.node.color = have < need ? SHORT : ENOUGH;
    this.labelNeedAmount.string = `/${need}`;
    for (const [i, n] of ([1, 2, 3, 4] as const).entries()) {
      const [rewardId, count] = row.rewards[i] ?? [];
      const icon = cfg.get_item_template_db(rewardId ?? 0)?.icon;
      this[`nodeReward${n}`].active = icon !== undefined;
      if (icon) show(this[`reward${n}`], icon);
      this[`amount${n}`].string = `x${count ?? 0}`;
    }
    const bOpen = Condition.holds(row.condition, `submit_materials_db ${submitId}`);
    const bDone = game.mgrCataclysm3.isSubSubmitReward(submitId);
    this.nodeLock.active = !bOpen;
    this.labelLockDesc.string = row.lockDesc;
    this.nodeFinished.active = bOpen && bDone;
    this.buttonToSubmmit.node.active = bOpen && !bDone;
    this.source = bOpen && !bDone && have < need ? sourceOf(itemId) : undefined;
    this.buttonToSource.node.active = this.source !== undefined;
    this.labelSource.string = this.source?.says ?? '';
    // The button still works: a tap tells what is missing.
    lookLike(this.buttonToSubmmit, have < need ? 'off' : 'ok');
  }
  onTouchButtonToSource(): void {
    this.source?.lead();
  }
  onTouchButtonToSubmmit(): void {
    this.context.fOnClick?.(this.submitId);
  }
}
