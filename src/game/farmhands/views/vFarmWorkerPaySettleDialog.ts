import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { Wage } from '../staff';
import { showGold } from './handParts';
import type prefab from './vFarmWorkerPaySettleDialog.prefab';
import type { vFarmWorkerWageItem } from './vFarmWorkerWageItem';

/** Pays the workers in the evening, as far as there is money. The evening account goes on however the dialog is closed. */
export class vFarmWorkerPaySettleDialog extends dialog<typeof prefab, { fOnFinished?(): void }>() {
  private bPaid = false;

  override onResourceLoaded(): void {
    const { mgrBag, mgrFarmWorker } = game;
    const total = mgrFarmWorker.getTotalWages();
    this.nodeList.setCells('vFarmWorkerWageItem', (item: vFarmWorkerWageItem, wage: Wage) => item.fillData(wage)).setDatas(mgrFarmWorker.getWages());
    this.labelTotal.string = formatNumToStr(total);
    this.nodeShort.active = mgrBag.gold < total;
    this.labelShort.string = '钱不够。没领到的，补上工钱才回来。';
    showGold(this.labelMoney);
    // Tells the player if workers have nothing to do, because they are paid all the same.
    const shortage = mgrFarmWorker.tellShortage();
    if (shortage) this.keeper.say(shortage, 'sad');
  }
  onTouchButtonPay(): void {
    this.closeDialog();
  }
  override closeDialog(flag = false): void {
    if (!this.bPaid) {
      this.bPaid = true;
      game.mgrFarmWorker.payWages();
      this.context.fOnFinished?.();
    }
    super.closeDialog(flag);
  }
}
