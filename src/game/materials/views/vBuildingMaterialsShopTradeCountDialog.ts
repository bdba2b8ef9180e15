import { MaterialsCountDialog } from '../countDialog';

/** Buys in trade, at a lower price. */
export class vBuildingMaterialsShopTradeCountDialog extends MaterialsCountDialog {
  declare context: MaterialsCountDialog['context'] & { fTradeBuy(shopItemId: number, count: number): void };
  protected readonly bRetail = false;
  protected buy(shopItemId: number, count: number): void {
    this.context.fTradeBuy(shopItemId, count);
  }
}
