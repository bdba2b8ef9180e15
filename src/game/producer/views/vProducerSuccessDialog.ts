import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vProducerSuccessDialog.prefab';

/** Shows the title and the budget of a new producer. */
export class vProducerSuccessDialog extends dialog<typeof prefab, { id?: number }>() {
  override onResourceLoaded(): void {
    const row = cfg.get_producer_lv_db(this.getLvId());
    this.labelTitle.string = `${row?.title ?? ''}的制作人`;
    this.labelBaseFunds.string = formatNumToStr(row?.baseFunds ?? 0);
    this.nodeInfo.active = false;
    this.labelInfo.string = Object.values(cfg.get_producer_lv_db_map())
      .map(({ id, title, baseFunds }) => `${id > 1 ? '\n' : ''}${title}:${baseFunds}`)
      .join('');
  }
  private getLvId(): number {
    return game.mgrProducer.getLv() || (this.context.id ?? 1);
  }
  onTouchButtonQuestion(): void {
    const { nodeInfo } = this;
    nodeInfo.active = !nodeInfo.active;
    const { node } = this.buttonQuestion;
    const { x, y } = nodeInfo.parent!.toLocal(node.toWorld());
    nodeInfo.setPosition(x + node.width / 2 + nodeInfo.width / 2, y);
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
