/*
 * Keeps the chosen number of steps and hands it to the `fOnClick` of the context. Touching a card
 * moves the highlight to it, and the confirm button passes the number on once there is one.
 */
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAnniversarySelectDiceDialog.prefab';

const FACES = [1, 2, 3, 4, 5, 6] as const;

/** After a video the player chooses the number of steps. */
export class vAnniversarySelectDiceDialog extends dialog<typeof prefab, { fOnClick?(value: number): void }>() {
  /**
   * Zero means that no die has been chosen yet.
   */
  private chosen = 0;

  override onResourceLoaded(): void {
    lookLike(this.buttonOk, 'off');
    for (const n of FACES) this[`buttonDice${n}`].registerOnTouchCallback(() => this.select(n));
  }
  private select(value: number): void {
    this.chosen = value;
    lookLike(this.buttonOk, 'main');
    for (const n of FACES) this[`select${n}`].active = n === value;
  }
  onTouchButtonOk(): void {
    // A second tap while the dialog closes must not report the steps twice.
    if (this.bClosing) return;
    if (!this.chosen) {
      game.mgrTip.showMsgTip('请先选择骰子!');
      return;
    }
    this.closeDialog();
    this.context.fOnClick?.(this.chosen);
  }
}
