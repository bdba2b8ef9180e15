import type { Touch } from '@/engine/touch';
import { leadTo } from '@/zvframework/leadTo';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCataclysm4InfluenceOverTipDialog.prefab';

/** On the morning after the fifteenth day. */
export class vCataclysm4InfluenceOverTipDialog extends dialog<typeof prefab>() {
  onTouchButtonOk(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    this.closeDialog();
    leadTo('BuildingConvenienceCenter');
  }
}
