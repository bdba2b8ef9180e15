import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { productOf } from './hybridNotice';
import type prefab from './vHybridizationNoticeItem.prefab';

/** A finished step in the hybrid book. */
export class vHybridizationNoticeItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ taskId, index }: { taskId: number; index: number }): void {
    const notice = cfg.get_farm_hybridization_show_db(taskId);
    if (!notice) return;
    const product = cfg.get_item_template_db(productOf(notice));
    this.labelIndex.string = String(index + 1);
    show(this.spriteLeft, cfg.get_item_template_db(notice.itemLeft)?.icon ?? '');
    show(this.spriteRight, cfg.get_item_template_db(notice.itemRight)?.icon ?? '');
    show(this.spriteProduct, product?.icon ?? '');
    this.labelName.string = product?.name ?? '';
  }
}
