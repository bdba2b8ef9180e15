/*
 * Shows how much of an ingredient can still go into the tray and passes taps on while some is
 * left. `fillData` stores the id and the number already laid out, and `left` works from both, so
 * the dialog fills the cells again after each change of the tray. A tap on an ingredient that the
 * bag lacks entirely leads on to the shop that sells it.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vHairDyeMaterialItem.prefab';

/** An ingredient with the amount that isn't in the tray yet; an empty cell for 0. */
export class vHairDyeMaterialItem extends view<typeof prefab, { fOnClick?(itemId: number): void }>() {
  itemId = 0;
  /**
   * How many places of the tray hold this ingredient.
   */
  selectNum = 0;

  private get left(): number {
    // With 3 in the bag and 2 in the tray this is 1. The bag is asked each time, so a tap sees its
    // present content.
    return game.mgrBag.getItemAmount(this.itemId) - this.selectNum;
  }
  @requireResourceLoaded
  fillData(itemId: number, slots: readonly number[]): void {
    this.itemId = itemId;
    // For id 0 this counts the empty places, but such a cell returns before the number is used.
    this.selectNum = slots.filter((id) => id === itemId).length;
    const item = cfg.get_item_template_db(itemId);
    this.spriteIcon.node.active = item !== undefined;
    this.labelAmount.node.active = item !== undefined;
    if (!item) return;
    show(this.spriteIcon, item.icon);
    this.labelAmount.string = `x${this.left}`;
    this.spriteIcon.node.opacity = this.left > 0 ? 255 : 110;
  }
  onTouchButtonItem(): void {
    if (!this.itemId) return;
    if (this.left > 0) this.context.fOnClick?.(this.itemId);
    else {
      game.mgrTip.showMsgTip('已经没有这个材料了!');
      // Nothing may be left just because the rest lies in the tray; the shop is mentioned only if
      // the bag has none.
      if (game.mgrBag.getItemAmount(this.itemId) === 0) tellSeller(this.itemId);
    }
  }
}

/** Tells the player who sells the item, and offers to lead them there. */
function tellSeller(itemId: number): void {
  const { name, access = '' } = cfg.get_item_template_db(itemId)!;
  // `access` is compared with the signs of the places. Without a match the prompt only informs, so
  // `go` never runs without a shop.
  const shop = game.mgrGame.placeNames.find(({ sign }) => sign === access);
  const says = `${name}，${access}有卖。`;
  const go = () => {
    // The dialogs close first, as the way to the shop leads through the world behind them.
    game.mgrDirector.closeAllViews();
    leadTo(shop!.name);
  };
  if (shop) game.mgrTip.alertPrompt2('料得自备', says, '先不买', '现在就去', null, go);
  else game.mgrTip.alertPrompt('料得自备', says, '知道了');
}
