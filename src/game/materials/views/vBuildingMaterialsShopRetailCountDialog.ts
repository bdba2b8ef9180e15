import { CountDialog } from '../countDialog';

/** By the piece. */
export class vBuildingMaterialsShopRetailCountDialog extends CountDialog {
  declare context: CountDialog['context'] & { fRetailBuy(shopItemId: number, count: number): void };
  protected readonly bRetail = true;
  protected buy(count: number): void {
    this.context.fRetailBuy(this.context.shopItemId, count);
  }
}
