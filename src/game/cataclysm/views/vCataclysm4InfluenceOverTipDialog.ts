import { leadTo } from '@/zvframework/leadTo';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCataclysm4InfluenceOverTipDialog.prefab';

/** Tells that the contest is over, on the morning after its fifteenth day. */
export class vCataclysm4InfluenceOverTipDialog extends dialog<typeof prefab>() {
  onTouchButtonOk(): void {
    if (this.bClosing) return;
    this.closeDialog();
    leadTo('BuildingConvenienceCenter');
  }
}
