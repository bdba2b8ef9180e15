import { MaterialsCountDialog } from '../countDialog';

/** Buys by the piece. */
export class vBuildingMaterialsShopRetailCountDialog extends MaterialsCountDialog {
  declare context: MaterialsCountDialog['context'] & { fRetailBuy(shopItemId: number, count: number): void };
  protected readonly bRetail = true;
  protected buy(shopItemId: number, count: number): void {
    this.context.fRetailBuy(shopItemId, count);
  }
}
