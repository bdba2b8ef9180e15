import { cfg } from '@/cfg';
import { CountDialog, type Counted } from '@/kit/countDialog';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { formatNumToStr } from '@/zvframework/tools/texts';

/** Asks how many pieces go into the wagon; at first as many as fit. */
export class vTravelerLoadGoodsSureDialog extends CountDialog {
  declare context: CountDialog['context'] & { itemId: number; carriageId: number; fCloseDialog?(): void };

  protected ask(): Counted {
    const { itemId, carriageId } = this.context;
    const { mgrBag, mgrTraveler } = game;
    const has = Math.max(1, Math.floor(mgrBag.getItemAmount(itemId)));
    const room = mgrTraveler.getCarriageLimit(carriageId) - mgrTraveler.getCarriageLoadGoodsCount(carriageId);
    const each = cfg.get_item_template_db(itemId)!.sellItemAmount ?? 0;
    return { itemId, each, unit: `一个${formatNumToStr(each)}元`, range: [1, has, Math.max(1, Math.min(has, room))] };
  }
  protected decide(count: number): void {
    const { itemId, carriageId } = this.context;
    if (game.mgrTraveler.doAddCarriageGoods(carriageId, itemId, count)) game.mgrSound.play(SOUND.brick);
  }
  override onDestroy(): void {
    super.onDestroy();
    this.context.fCloseDialog?.();
  }
}
