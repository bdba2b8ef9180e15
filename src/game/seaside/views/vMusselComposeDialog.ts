/*
 * Lets the player choose a piece of jewellery, shows what it needs and how likely it is to
 * succeed, and makes it. The chosen id and the lucky-pearl switch are the only state here; held
 * amounts are read from the bag on each redraw, and the rules of the craft come from the crafting
 * module. A press on the button checks, pays, crafts and redraws, in that order, and then shows
 * the hammer and the result in two further dialogs.
 */
import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { purseText } from '@/kit/purse';
import { color } from '@/kit/style';
import { spendToEarn } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { canCraft, craft, LUCKY_PEARL, oddsOf, ratiosOf } from '../crafting';
import type { PearlComposeItemRow } from '../rows';
import type prefab from './vMusselComposeDialog.prefab';
import type { vMusselComposeItem } from './vMusselComposeItem';

/**
 * Expects a share already out of 100 and does not multiply: 62.5 becomes 62.5%, and 5 becomes
 * 5.0%.
 */
const percent = (part: number): string => `${part.toFixed(1)}%`;

/** The bench on which pearls become jewellery, or two grey pearls if it fails. */
export class vMusselComposeDialog extends dialog<typeof prefab>() {
  /**
   * 0 until a piece is chosen.
   */
  private curItemId = 0;
  private bUseLuck = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    CustomTween.rotateForever(this.spriteLight, 5);
    this.nodeComposites
      .setCells<number, vMusselComposeItem>('vMusselComposeItem', (item, itemId) => {
        // Set on each fill, before fillData, so that whichever cell is in use reports to this
        // dialog.
        item.context.fOnClick = (id) => this.choose(id);
        item.fillData(itemId, this.curItemId);
      })
      .setDatas(game.mgrMussel.getAllCompositeIds());
    game.mgrRecord.tryWriteCurRecord();
  }
  override update(dt: number): void {
    super.update?.(dt);
    if (this.isResourceLoaded()) this.labelMoney.string = purseText();
  }

  /**
   * The id is stored first, because both the cells and the right side read it while they redraw.
   */
  private choose(itemId: number): void {
    this.curItemId = itemId;
    this.nodeComposites.refreshActiveCells();
    this.showPiece();
  }
  /**
   * Without a recipe for the id the hint is shown instead of the piece, and the old labels stay
   * hidden beneath it.
   */
  private showPiece(): void {
    const item = cfg.get_item_template_db(this.curItemId);
    const row = cfg.get_pearl_compose_item_db(this.curItemId);
    this.nodeItemInfo.active = row !== undefined;
    this.nodeHint.active = row === undefined;
    this.spriteLight.active = row !== undefined;
    if (!item || !row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    this.labelDesc.string = item.desc;
    this.labelComposePrice.string = formatNumToStr(row.composePrice);
    for (const n of [1, 2, 3, 4] as const) {
      // Each need is a pair of pearl id and amount; a recipe with two pairs leaves tiles 3 and 4
      // hidden.
      const need = row.needItems[n - 1];
      this[`nodeMaterial${n}`].active = need !== undefined;
      const pearl = need && cfg.get_mussel_item_db(need[0]);
      if (!pearl) continue;
      const held = game.mgrBag.getItemAmount(pearl.id);
      this[`spriteMaterial${n}`].loadSpriteFrameAdaptDouble(pearl.openIcon);
      this[`labelMaterial${n}`].string = pearl.name;
      this[`labelHeld${n}`].string = `${held}/${need[1]}`;
      // Holding 2 of 3 shows 2/3 in the tomato colour; 3/3 turns to the leaf colour, as equal is
      // enough.
      this[`labelHeld${n}`].node.color = held < need[1] ? color.tomatoDark : color.leafDark;
    }
    this.showLuck();
  }
  /**
   * Redraws the switch, the pearl's tile and the odds. It is kept apart from showPiece because
   * flipping the switch changes nothing else.
   */
  private showLuck(): void {
    this.nodeLuckyPearl.active = this.bUseLuck;
    this.nodeUseLuck.active = this.bUseLuck;
    this.spriteLuck.loadSpriteFrameAdaptDouble(cfg.get_mussel_item_db(LUCKY_PEARL)!.openIcon);
    this.labelLuck.string = `${game.mgrBag.getItemAmount(LUCKY_PEARL)}/1`;
    const row = cfg.get_pearl_compose_item_db(this.curItemId);
    if (!row) return;
    // The order here is fail, success, great success, while the labels read success first; the
    // names keep the two from being mixed up.
    const [fail, success, superSuccess] = ratiosOf(oddsOf(row, this.bUseLuck));
    this.labelRatio1.string = percent(success);
    this.labelRatio2.string = percent(fail);
    this.labelRatio3.string = percent(superSuccess);
  }

  onTouchButtonUseLuck(): void {
    const bHeld = game.mgrBag.getItemAmount(LUCKY_PEARL) > 0;
    if (!this.bUseLuck && !bHeld) game.mgrTip.showMsgTip('剩余幸运珠数量不足!');
    // Switching off always works, switching on needs a lucky pearl in the bag. Without one the
    // switch stays off and the tip above says why.
    this.bUseLuck = !this.bUseLuck && bHeld;
    this.showLuck();
  }
  onTouchButtonCompose(touch: Touch): void {
    const row = cfg.get_pearl_compose_item_db(this.curItemId);
    // canCraft is asked before any money is spent, so a piece that cannot be made costs nothing.
    if (touch.isClick() && row && canCraft(row, this.bUseLuck)) spendToEarn(row.composePrice, () => this.compose(row));
  }
  /**
   * Runs once the price has been dealt with. The craft is settled before the hammer falls, so the
   * dialogs that follow only show an outcome that already stands.
   */
  private compose(row: PearlComposeItemRow): void {
    const crafted = craft(row, this.bUseLuck);
    if (!crafted) return;
    // The bag has changed, so the held amounts must be read again.
    this.nodeComposites.refreshActiveCells();
    this.showPiece();
    // Handed to the hammer dialog so that the result opens after it closes and does not give the
    // outcome away early.
    const fOnDialogClose = () => game.mgrDirector.openDialog('vMusselMakeResultDialog', crafted);
    game.mgrDirector.openDialog('vMusselMakeDialog', { fOnDialogClose });
  }
}
