import { cfg } from '@/cfg';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { Wage } from '../staff';
import type prefab from './vFarmWorkerWageItem.prefab';

/** A worker or the warden, with the wage. */
export class vFarmWorkerWageItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ workerId = 0, wardenId = 0, amount }: Wage): void {
    const row = cfg.get_farm_worker_db(workerId) ?? cfg.get_farm_warden_db(wardenId);
    this.spriteIcon.loadSpriteFrameAdaptDouble(row?.headIcon ?? '');
    this.labelName.string = row?.name ?? '';
    this.labelWages.string = formatNumToStr(amount);
  }
}
