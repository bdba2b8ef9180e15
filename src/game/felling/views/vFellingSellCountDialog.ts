import { cfg } from '@/cfg';
import { CountDialog, type Counted } from '@/kit/countDialog';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';

/** Asks how many logs to sell. */
export class vFellingSellCountDialog extends CountDialog {
  declare context: CountDialog['context'] & { itemId: number; fOnSell(amount: number): void };

  protected ask(): Counted {
    const { itemId } = this.context;
    const { sellPrice: each } = cfg.get_felling_wood_db(itemId)!;
    const held = Math.floor(game.mgrBag.getItemAmount(itemId));
    return { itemId, each, unit: `一根${formatNumToStr(each)}元`, range: [1, held, held] };
  }
  protected decide(count: number): void {
    this.context.fOnSell(count);
  }
}
