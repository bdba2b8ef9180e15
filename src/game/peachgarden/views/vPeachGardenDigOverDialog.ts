/*
 * Fills the closing window of a visit with counts, weight and experience, read once from
 * mgrPeachGarden when the resources have loaded. The visit is still open at that point, since
 * endDig waits for the close.
 */
import { carryTo } from '@/world/work/carryTo';
import { game } from '@/zvframework/game';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPeachGardenDigOverDialog.prefab';

/** 柴叔, who runs the scrap yard, weighs the finds. Closing this dialog ends the visit. */
export class vPeachGardenDigOverDialog extends dialog<typeof prefab>() {
  constructor(context: DialogContext = {}) {
    // Stands after the spread, so endDig replaces any fOnDialogClose that came with the context.
    super({ ...context, fOnDialogClose: () => game.mgrPeachGarden.endDig() });
  }
  override onResourceLoaded(): void {
    const { mgrPeachGarden } = game;
    this.labelOres.string = `${mgrPeachGarden.getDugOres().length}块`;
    this.labelWeight.string = mgrPeachGarden.handleOreWeight(mgrPeachGarden.getDugOresWeight());
    this.labelItems.string = `${mgrPeachGarden.getDugSpecialItems().length}件`;
    // Needs at least one ore; a visit with special finds alone leaves this button hidden.
    this.buttonSell.node.active = mgrPeachGarden.getDugOres().length > 0;
    this.labelExp.string = `+${Math.round(mgrPeachGarden.getWillAddExp())}`;
  }
  onTouchButtonSell(): void {
    carryTo('BuildingOreWorkshop', this);
  }
  onTouchButtonSure(): void {
    if (!this.bClosing) this.closeDialog(true);
  }
}
