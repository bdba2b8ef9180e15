import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { Condition } from '@/world/condition/Condition';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type Collection, forHouses } from '../rebuilding/contribution';
import type prefab from './vCataclysm2RebuildingContributionItem.prefab';

/** A stage of the donations: locked, not reached, ready to take, or taken. */
export class vCataclysm2RebuildingContributionItem extends view<typeof prefab, { fOnClick?(stageId: number): void; fOnAim?(money: number): void }>() {
  protected readonly collection: Collection = forHouses;
  private stageId = 0;
  private missing = 0;

  @requireResourceLoaded
  fillData(stageId: number): void {
    this.stageId = stageId;
    const row = this.collection.stages().find((stage) => stage.stageId === stageId);
    if (!row) return;
    show(this.spriteIcon, row.icon);
    this.labelDesc.string = row.desc;
    for (const [i, n] of ([1, 2, 3] as const).entries()) {
      const [itemId, amount] = row.rewards[i] ?? [];
      const icon = cfg.get_item_template_db(itemId ?? 0)?.icon;
      this[`nodeReward${n}`].active = icon !== undefined;
      if (icon) show(this[`reward${n}`], icon);
      this[`amount${n}`].string = `x${amount ?? 0}`;
    }
    this.nodeArrow.active = !row.bLast;
    const bReceived = this.collection.isReceivedContributeReward(stageId);
    const bUnlocked = this.collection.isUnlockContributeReward(stageId);
    const bReached = bUnlocked && Condition.holds(row.condition, `contribution stage ${stageId}`);
    const missing = this.collection.getMissingFor(row);
    this.missing = missing;
    this.labelMissing.string = `还差${formatNumToStr(missing)}块`;
    this.labelMissingLocked.string = missing > 0 ? this.labelMissing.string : '先领前一份';
    this.nodeReceived.active = bReceived;
    this.buttonReceive.node.active = !bReceived && bReached;
    this.nodeNotFinish.active = !bReceived && bUnlocked && !bReached;
    this.nodeLock.active = !bReceived && !bUnlocked;
    this.nodeCanReceiveBg.active = bReceived || bReached;
    this.nodeCanNotReceiveBg.active = !this.nodeCanReceiveBg.active;
  }
  /** Fills in the sum that is missing for this stage. The player still has to tap the button that gives it. */
  onTouchButtonAim(): void {
    this.context.fOnAim?.(this.missing);
  }
  onTouchButtonReceive(): void {
    this.context.fOnClick?.(this.stageId);
  }
}
