import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type { v2024YearFireworksSale } from './v2024YearFireworksSale';
import type prefab from './v2024YearFireworksSaleDialog.prefab';

const CURRENCY = ItemConst.ITEM_ID_YEAR2024_FU_JIE;
const MAX_PER_PURCHASE = 99;
const SECRET = 3;

/** 老轰's stall, where fireworks cost 福结. */
export class v2024YearFireworksSaleDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    game.mgrNewYear2024.leaveWithStreet(this);
    this.nodeList.setCells('v2024YearFireworksSale', (cell: v2024YearFireworksSale, itemId: number) => {
      cell.context.fOnClick = (id) => this.choose(id);
      cell.fillData(itemId);
    });
    this.fill();
    this.showCurrency();
    Timer.callLoop(0.2, () => this.showCurrency(), this);
  }
  private fill(): void {
    const rows = Object.values(cfg.get_year2024_fireworks_db_map());
    this.nodeList.setDatas(rows.filter(({ type }) => type !== SECRET).map(({ id }) => id));
  }
  private showCurrency(): void {
    this.labelRedBagNum.string = String(Math.floor(game.mgrBag.getItemAmount(CURRENCY)));
  }
  private choose(buyItemId: number): void {
    const price = cfg.get_year2024_fireworks_db(buyItemId)!.buyPriceOther;
    const max = Math.min(MAX_PER_PURCHASE, Math.floor(game.mgrBag.getItemAmount(CURRENCY) / price));
    if (max <= 0) {
      game.mgrTip.showMsgTip('货币不足');
      this.keeper.say('福结？街坊多拜几个年就有了。', 'shy');
      return;
    }
    game.mgrDirector.openDialog('v2024YearFireworksSaleAmountDialog', {
      costItemId: CURRENCY,
      buyItemId,
      price,
      max,
      fOnDialogClose: () => this.isValid && this.fill(),
    });
  }
}
