/*
 * Fills the window from the vehicle's saved level and distance and from the rows of this level and
 * the next. `fillData` runs once on loading and again after each successful upgrade, so it has to
 * set both the shown and the hidden state of what it switches. The tip only toggles its own text.
 */
import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { color } from '@/kit/style';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vVehicleUpgradeDialog.prefab';

/** Shows what a vehicle can do, and what its next level takes. */
export class vVehicleUpgradeDialog extends dialog<typeof prefab, { id: number }>() {
  override onResourceLoaded(): void {
    tween(this.nodeRotate).by(12, { angle: -360 }).repeat().start();
    this.fillData();
  }

  /**
   * Can be called again at any level. At the highest one it stops halfway, when the upgrade part
   * is already hidden, so the old texts in there don't show.
   */
  private fillData(): void {
    const { id } = this.context;
    const { mgrGame, mgrBag } = game;
    const { lv, dis } = mgrGame.getVehicleInfo(id);
    const now = mgrGame.getVehicelData(id, lv);
    const next = mgrGame.getVehicelData(id, lv + 1);
    const item = cfg.get_item_template_db(id);
    if (!now || !item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(now.icon ?? item.icon);
    this.labelName.string = item.name;
    // Levels are stored from 0 and shown from 1: a stored 0 reads as 1 here, and as 2 for the next
    // level.
    this.labelCurLv.string = String(lv + 1);
    this.labelCurSpeed.string = String(now.speed);
    this.labelCurDis.string = String(Math.round(dis));
    this.nodeNext.active = next !== undefined;
    this.nodeUpgrade.active = next !== undefined;
    this.nodeMax.active = next === undefined;
    this.nodeRotate.active = mgrGame.canUpgradeVehicle(id);
    // The glow and the button follow the same answer, so they can't disagree.
    lookLike(this.buttonUpgrade, this.nodeRotate.active ? 'main' : 'off');
    if (!next) return;
    this.labelNextLv.string = String(lv + 2);
    this.labelNextSpeed.string = String(next.speed);
    // What an upgrade takes stands in the row of the level to be left, not in that of the next.
    this.labelNeedDis.string = String(now.distance);
    this.labelNeedDis.node.color = dis < now.distance ? color.tomatoDark : color.leafDark;
    for (const i of [1, 2, 3] as const) {
      // Each need is a pair of item id and amount. With two pairs, the third cell is hidden;
      // holding 3 of 5 reads "3/5" in the warning colour.
      const need = now.upNeedItems[i - 1];
      this[`nodeNeed${i}`].active = need !== undefined;
      if (!need) continue;
      this[`spriteNeed${i}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(need[0])?.icon ?? '');
      const held = Math.round(mgrBag.getItemAmount(need[0]));
      this[`labelNeed${i}`].string = `${held}/${need[1]}`;
      this[`labelNeed${i}`].node.color = held < need[1] ? color.tomatoDark : color.leafDark;
    }
  }

  /** Shows where the parts come from. A second touch hides it again, also on the text itself. */
  onTouchButtonTip(touch: Touch): void {
    const { node } = this.buttonExplain;
    if (touch.isClick()) node.active = !node.active;
  }
  onTouchButtonExplain(touch: Touch): void {
    this.onTouchButtonTip(touch);
  }
  onTouchButtonUpgrade(): void {
    // A refused upgrade leaves the window as it is.
    if (!game.mgrGame.doUpgradeVehicle(this.context.id, true)) return;
    this.fillData();
    // Blocks the button for a moment, because it stands for the next and dearer level now.
    coverAnswers([this.buttonUpgrade.node]);
  }
}
