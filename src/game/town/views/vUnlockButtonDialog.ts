/*
 * Looks up the row for `buttonId` and fills the window from it. The tap on `buttonSure` closes the
 * window and hands the icon's place to the HUD.
 */
import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { noteNewThing } from '../townRecord';
import type prefab from './vUnlockButtonDialog.prefab';

/** Announces a new button, whose icon then flies to its place. */
export class vUnlockButtonDialog extends dialog<typeof prefab, { buttonId: number }>() {
  override onResourceLoaded(): void {
    tween(this.spriteLight.node).by(5, { angle: -360 }).repeat().start();
    const row = cfg.get_main_function_unloack_db(this.context.buttonId);
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.labelDesc.string = row.desc;
  }

  onTouchButtonSure(): void {
    // A second tap during closing would note the thing and send the icon off twice.
    if (this.bClosing) return;
    // Measured before closing, while the icon still stands in the open window.
    const from = this.spriteIcon.node.toWorld({ x: 0, y: 0 });
    this.closeDialog();
    noteNewThing();
    game.mgrHud.moveIconToButton(from, this.context.buttonId);
  }
}
