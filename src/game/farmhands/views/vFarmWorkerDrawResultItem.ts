import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmWorkerDrawResultItem.prefab';

/** One result of ten draws. */
export class vFarmWorkerDrawResultItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(itemId: number, amount: number): void {
    const item = cfg.get_item_template_db(itemId)!;
    const somebody = cfg.get_farm_worker_db(game.mgrFarmWorker.getWorkerOfCard(itemId));
    this.nodeSomebody.active = somebody !== undefined;
    this.spriteIcon.loadSpriteFrameAdaptDouble(somebody?.headIcon ?? item.icon);
    this.labelName.string = item.name;
    this.labelAmount.string = somebody ? '' : `x${amount}`;
  }
}
