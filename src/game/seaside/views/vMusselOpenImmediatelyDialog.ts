import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { MusselOpening } from '../MusselOpening';

/** Opens a single mussel, and closes when its pearls are taken. */
export class vMusselOpenImmediatelyDialog extends MusselOpening {
  protected readonly takenReason = ITEM_REASON_DB_ID.pearlsTakenAtOnce;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeChoose.active = false;
    this.buttonClose.node.active = !this.context.bHideClose;
    this.seat(this.context.itemId!);
  }
  protected emptied(): void {
    this.closeDialog();
  }
}
