/*
 * Adds a list of the mussels in the bag to the shared opening in MusselOpening. A press seats a
 * mussel, and the base class calls back through opened and emptied, where the list and the
 * selection are brought up to date.
 */
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import { MusselOpening } from '../MusselOpening';

/**
 * The part of a list cell that this dialog relies on.
 */
interface Cell extends ViewBase<{ fOnClick?(itemId: number): void }> {
  fillData(itemId: number, chosenId: number): void;
}

/** Opens the mussels of the bag, one after another. */
export class vMusselOpenDialog extends MusselOpening {
  protected readonly takenReason = ITEM_REASON_DB_ID.pearlsTaken;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    super.onResourceLoaded();
    // The cells are set up before the first fill, which needs to know how to draw them.
    this.nodeMussels.setCells('vSupermarketSellItem', (item: Cell, itemId: number) => {
      item.context.fOnClick = (id) => this.choose(id);
      item.fillData(itemId, this.curItemId);
    });
    this.fill();
  }
  /**
   * Read from the bag on each use, so a kind with none left drops out at the next fill.
   */
  private get waiting(): number[] {
    return game.mgrMussel.getAllMusselItemIds().filter((id) => game.mgrBag.getItemAmount(id) > 0);
  }
  private fill(): void {
    this.nodeMussels.setDatas(this.waiting);
  }
  private choose(musselId: number): void {
    // A mussel still being opened must not be swapped for another.
    if (this.isBusy()) return;
    this.seat(musselId);
    this.nodeMussels.refreshActiveCells();
  }
  protected override opened(): void {
    super.opened();
    this.fill();
  }
  /** The empty shell stays until the player chooses the next mussel. */
  protected emptied(): void {
    this.nodeItemInfo.active = false;
    // Cleared before the cells redraw, as they compare their own id with it to show the choice.
    this.curItemId = 0;
    this.nodeMussels.refreshActiveCells();
    this.keeper.say(this.waiting.length > 0 ? '下一位。左边请，别挤。' : '都看完了。想听的话，婆婆筐里还有。', 'smile');
  }
}
