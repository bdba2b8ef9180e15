import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import { AmountPicker } from '@/kit/AmountPicker';
import { game } from '@/zvframework/game';

/** Chooses how many pieces of an item the player sells. It begins with all that are in the bag. */
export class ComSaleAmoutOperation extends Component {
  itemId = 0;
  private picker!: AmountPicker;

  init(itemId: number, callback: () => void): void {
    this.itemId = itemId;
    this.picker = this.node.getComponent(AmountPicker)!;
    this.picker.setRange(0, this.held);
    this.picker.fOnChanged = callback;
  }
  /** Whole pieces in the bag. */
  get held(): number {
    return Math.max(0, Math.floor(game.mgrBag.getItemAmount(this.itemId)));
  }
  get saleAmount(): number {
    return this.picker.value;
  }
  /** Call this after pieces have left the bag, so that they can't be sold. */
  refresh(amount = this.saleAmount): void {
    this.picker.setRange(0, this.held, amount);
  }
  getRewardAmount(): number {
    return (cfg.get_item_template_db(this.itemId)?.sellItemAmount ?? 0) * this.saleAmount;
  }
}
