import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vAnniversaryOpenBoxDialog.prefab';

interface Result {
  itemId: number;
  amount: number;
}
const SLOTS = [1, 2, 3, 4, 5] as const;
const APART = 132;

/** Shows the contents of a chest, one item after the other. */
export class vAnniversaryOpenBoxDialog extends dialog<typeof prefab, { results: Result[] }>() {
  override onResourceLoaded(): void {
    // Leaves out items that have no row: they can't be shown and would stop the others.
    const results = this.context.results.filter(({ itemId }) => cfg.get_item_template_db(itemId)).slice(0, SLOTS.length);
    for (const n of SLOTS) {
      const result = results[n - 1];
      this[`slot${n}`].active = result !== undefined;
      this[`slot${n}`].scale = 0;
      this[`slot${n}`].x = (n - 1 - (results.length - 1) / 2) * APART;
      if (!result) continue;
      this[`icon${n}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(result.itemId)!.icon);
      this[`amount${n}`].string = `x${result.amount}`;
      this[`limit${n}`].active = this.isLimited(result);
    }
    this.reveal(results, 0);
  }
  private isLimited({ itemId }: Result): boolean {
    return cfg.get_anniversary_item_db(itemId) !== undefined;
  }
  private reveal(results: readonly Result[], at: number): void {
    const result = results[at];
    const n = SLOTS[at];
    if (!result || !n) {
      this.buttonOk.node.active = true;
      return;
    }
    const grow = (): void => {
      if (!this.isValid) return;
      tween(this[`slot${n}`])
        .delay(0.1)
        .to(0.3, { scale: 1 }, ease.backOut)
        .call(() => this.reveal(results, at + 1))
        .start();
    };
    if (this.isLimited(result)) game.mgrDirector.openDialog('vAnniversaryGotLimitDialog', { ...result, fOnDialogClose: grow });
    else grow();
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
