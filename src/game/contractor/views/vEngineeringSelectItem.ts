import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { view } from '@/zvframework/view/view';
import { toolDoes } from '../toolDoes';
import type prefab from './vEngineeringSelectItem.prefab';

/** A tool in the store of the long project. */
export class vEngineeringSelectItem extends view<typeof prefab, { fOnClick?: (itemId: number, bMore?: boolean) => void }>() {
  itemId = 0;
  amount = 0;
  advId = '';

  fillData(itemId: number, chosen: Record<number, number>): void {
    this.waitLoadingFinished(() => {
      const tool = cfg.get_contracter_move_brick_buff_db(itemId)!;
      this.itemId = itemId;
      this.amount = chosen[itemId] ?? 0;
      this.advId = tool.advId;
      this.spriteIcon.loadSpriteFrame(tool.icon);
      this.labelName.string = tool.name;
      this.labelDoes.string = toolDoes(tool);
      this.labelAmount.string = String(this.amount);
      this.labelPrice.string = formatNumToStr(tool.budget);
      this.buttonAd.node.active = tool.advId !== '';
      this.nodeNoAd.active = tool.advId === '';
    });
  }

  onTouchButtonLeft(): void {
    if (this.amount > 0) this.context.fOnClick?.(this.itemId);
  }
  onTouchButtonRight(): void {
    this.context.fOnClick?.(this.itemId, true);
  }
  onTouchButtonAd(): void {
    game.mgrAd.triggerAdEvent(this.advId, { itemId: this.itemId }, true);
  }
}
