/*
 * Shows the hidden car and its pieces, and trades the pieces for the car once none is missing.
 * `row` and `missing` are worked out from the table and the bag at each read, so no copied amounts
 * can go stale. `showCar` draws everything, first at loading and again on MSG_ITEM_AMOUNT_CHANGED.
 */
import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type { CarRow } from '../own/carRows';
import type prefab from './vHideCarDialog.prefab';

const [SHORT, ENOUGH] = [0xd83a3a, 0x2f7d28] as const;
const PIECES = [1, 2, 3, 4, 5] as const;

/** Builds the one car that isn't for sale, from pieces that other cars give when they are taken apart. */
export class vHideCarDialog extends dialog<typeof prefab>() {
  /**
   * Stays 0 until the resource has loaded; `row` needs the real id.
   */
  private selectedCarId = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    // Takes the first car with `bHide`. The table must hold one, or reading `id` would throw.
    this.selectedCarId = Object.values(cfg.get_car_db_map()).find(({ bHide }) => bHide)!.id;
    this.figureRepair.show('NPCRepair', 'idle');
    tween(this.nodeRays).by(20, { angle: 360 }).repeat().start();
    tween(this.nodeGhost).by(1.8, { y: 8 }).by(1.8, { y: -8 }).repeat().start();
    MsgHandler.registerListeners(this, { MSG_ITEM_AMOUNT_CHANGED: this.showCar });
    this.showCar();
  }
  private get row(): CarRow {
    return cfg.get_car_db(this.selectedCarId)!;
  }
  private get missing(): number {
    // Counts kinds of pieces, not single items: having 1 of 3 needed adds one to the result, just
    // as having 0 does.
    return (this.row.mergeNeedMaterials ?? []).filter(([id, need]) => game.mgrBag.getItemAmount(id) < need).length;
  }

  private showCar(): void {
    const { nameIcon, icon, desc, characteristicDesc, publicizePic1, mergeNeedMaterials = [] } = this.row;
    show(this.spriteName, nameIcon);
    show(this.spritePublicize, publicizePic1);
    show(this.spriteCar, icon);
    // The car gets clearer with each piece.
    this.nodeGhost.opacity = 255 - 32 * this.missing;
    this.labelDesc.string = desc;
    this.labelKeywords.string = characteristicDesc;
    for (const n of PIECES) {
      const needed = mergeNeedMaterials[n - 1];
      // A car that needs fewer than five kinds leaves the remaining cards hidden.
      this[`nodePart${n}`].active = needed !== undefined;
      if (!needed) continue;
      const [itemId, need] = needed;
      const item = cfg.get_item_template_db(itemId)!;
      const have = game.mgrBag.getItemAmount(itemId);
      show(this[`spritePart${n}`], item.icon);
      this[`labelPartName${n}`].string = item.name;
      this[`labelHave${n}`].string = String(have);
      this[`labelHave${n}`].node.color = have < need ? SHORT : ENOUGH;
      this[`labelNeed${n}`].string = `/${need}`;
    }
    lookLike(this.buttonMerge, this.missing > 0 ? 'off' : 'main');
    this.labelRepair.string = this.missing > 0 ? `还差${this.missing}样。不急，它等惯了。` : '……齐了。我手有点抖，你来。';
  }

  onTouchButtonMerge(): void {
    // A tap while the dialog is closing must not spend pieces.
    if (this.bClosing) return;
    if (this.missing > 0) {
      game.mgrTip.showMsgTip('材料还未收集齐！');
      return;
    }
    // Reached only when the bag holds at least `need` of each listed piece; the negative amount
    // takes them out.
    for (const [itemId, need] of this.row.mergeNeedMaterials!) game.mgrBag.addItemAmount(itemId, -need, '');
    game.mgrBag.addItemAmount(this.selectedCarId, 1, '');
    game.mgrTip.addGotItemTip(this.selectedCarId, 1);
  }
  onTouchButtonGo(): void {
    // Hidden cars add 0, so a player who owns nothing but the merged car gets the tip. Two cars of
    // one model and one of another give 3.
    const held = Object.values(cfg.get_car_db_map()).reduce((sum, { id, bHide }) => sum + (bHide ? 0 : game.mgrBag.getItemAmount(id)), 0);
    if (held > 0) game.mgrDirector.openDialog('vCarDisassembleDialog');
    else game.mgrTip.showMsgTip('当前没有车辆可以拆解！');
  }
}
