/*
 * Fills the window from its context once the resources are loaded, looking up the greeting and the
 * item by id in their tables. The button just closes the window and grants nothing.
 */
import { cfg } from '@/cfg';
import type { Look } from '@/kit/look';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2024YearGetRedPacketDialog.prefab';

/** Shows a red packet from another player. Its contents are already in the bag. */
export class v2024YearGetRedPacketDialog extends dialog<typeof prefab, { itemId: number; moneyNum: number; wordId: number; look?: Look }>() {
  override onResourceLoaded(): void {
    const { itemId, moneyNum, wordId, look } = this.context;
    // Without a look, the figure stays as the prefab made it.
    if (look) this.figureGiver.showPlayer(look, 'ty_idle02');
    this.labelWord.string = cfg.get_year2024_red_packet_word_pool_db(wordId)?.content ?? '';
    this.spriteGold.loadSpriteFrameAdaptDouble('icon/coin');
    this.labelGold.string = formatNumToStr(moneyNum);
    this.spriteItem.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
    // The context carries no count for the item, so this text is fixed.
    this.labelItem.string = 'x1';
  }
  onTouchButtonTake(): void {
    this.closeDialog();
  }
}
