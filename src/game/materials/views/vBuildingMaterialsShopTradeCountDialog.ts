import { CountDialog } from '../countDialog';

/** By the cartload. */
export class vBuildingMaterialsShopTradeCountDialog extends CountDialog {
  declare context: CountDialog['context'] & { fTradeBuy(shopItemId: number, count: number): void };
  protected readonly bRetail = false;
  protected buy(count: number): void {
    this.context.fTradeBuy(this.context.shopItemId, count);
  }
}
