/*
 * Plays the scan of a found thing and then pays what the thing is worth. The button starts a chain
 * of two sweeps, a result text and a pause, about 5 seconds in all, and the end of the chain calls
 * `finish`. The table row of `propId` gives both the picture and the outcome.
 */
import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { tween } from '@/engine/tween';
import { Const } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSubwayScanDialog.prefab';

const TOP = 90;
const BOTTOM = -50;
const SECONDS = 2;

/** The scan of a found thing, before the guard may take it. */
export class vSubwayScanDialog extends dialog<typeof prefab, { propId: number }>() {
  override onResourceLoaded(): void {
    this.nodeScan.active = false;
    this.nodeFinish.active = false;
    this.spriteProp.loadSpriteFrame(cfg.get_subway_check_prop_db(this.context.propId)!.icon);
  }
  onTouchButtonSure(): void {
    // The bar stays active until the dialog closes, even when it is transparent, so a second press
    // cannot start another scan and pay twice.
    if (this.nodeScan.active) return;
    // The button becomes invisible but keeps its place, so that the dialog keeps its size.
    this.buttonSure.node.opacity = 0;
    this.nodeScan.active = true;
    this.nodeScan.y = TOP;
    tween(this.nodeScan)
      .to(SECONDS, { y: BOTTOM })
      .call(() => {
        // Back to the top, or the second sweep would have no distance left to cover.
        this.nodeScan.y = TOP;
      })
      .to(SECONDS, { y: BOTTOM })
      .call(() => {
        this.nodeScan.opacity = 0;
        this.nodeFinish.active = true;
      })
      .delay(1)
      .call(() => this.finish())
      .start();
  }
  private finish(): void {
    const { money, desc } = cfg.get_subway_check_prop_db(this.context.propId)!;
    this.closeDialog();
    // The gold is added before the prompt opens, so it does not depend on the answer. Confirming
    // just shows the tip, and a thing worth 0 gives neither.
    if (money > 0) game.mgrBag.addItemAmount(Const.ITEM_ID_GOLD, money, ITEM_REASON_DB_ID.subwayScan);
    game.mgrTip.alertPrompt('提示', desc, '确定', () => money > 0 && game.mgrTip.addGotItemTip(Const.ITEM_ID_GOLD, money));
  }
}
