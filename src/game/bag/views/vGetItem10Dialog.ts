/*
 * Deals out a list of items page by page, each cell popping up a little after the one before. The
 * button first turns the pages and, after the last one, closes the dialog and runs the callback.
 */
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { ItemAmount } from '../rows';
import type prefab from './vGetItem10Dialog.prefab';

const PER_LINE = 5;
const PAGE = 3 * PER_LINE;
const STEP = 112;

interface Context {
  itemInfos: readonly Readonly<ItemAmount>[];
  /** Whether the button is visible from the start, not only after the last item. */
  bShowButton?: boolean;
  callback?(): void;
}
/** The part of `vGotItemCell` that is used here. */
interface Cell {
  fillData(item: { itemId: number; amount: number }): void;
}

/** Shows items that the player got at the same time. They appear one after the other, fifteen on a page. */
export class vGetItem10Dialog extends dialog<typeof prefab, Context>() {
  override bReadAlone = true;
  /**
   * Counts the items laid out so far, and so is also the index at which the next page starts: 20
   * items make pages of 15 and 5.
   */
  private shownAmount = 0;

  override onResourceLoaded(): void {
    this.spriteLight.node.opacity = 110;
    CustomTween.rotateForever(this.spriteLight.node, 5);
    // With an empty list the button must stay visible, since there is no last cell to reveal it.
    if (!this.context.bShowButton && this.context.itemInfos.length > 0) this.buttonSure.node.opacity = 0;
    this.showPage();
  }

  private showPage(): void {
    const lines = [this.nodeLine1, this.nodeLine2, this.nodeLine3];
    const shown = this.context.itemInfos.slice(this.shownAmount, this.shownAmount + PAGE);
    this.shownAmount += shown.length;
    for (const [i, line] of lines.entries()) {
      line.removeAllChildren();
      // With 7 items the first two lines show (7 > 0, 7 > 5) and the third is hidden (7 > 10
      // fails).
      line.active = shown.length > i * PER_LINE;
    }
    for (const [index, [itemId, amount]] of shown.entries()) {
      // The number of cells in this cell's line, needed to centre it. Of 7 items, index 6 gives
      // min(5, 7 - 6 + 1) = 2, so its line has cells at -56 and 56.
      const inLine = Math.min(PER_LINE, shown.length - index + (index % PER_LINE));
      const cell = game.mgrDirector.createView('vGotItemCell');
      (cell as unknown as Cell).fillData({ itemId, amount });
      lines[Math.floor(index / PER_LINE)]!.addChild(cell).setPosition(((index % PER_LINE) - (inLine - 1) / 2) * STEP, 0);
      cell.scale = 0;
      const pop = tween(cell)
        .delay(0.1 * index)
        .to(0.3, { scale: 1 }, ease.backOut);
      // Only the last cell brings the button; on a full page it starts after 1.4 seconds and takes
      // 0.3 more.
      if (index === shown.length - 1) pop.call(() => this.showButton());
      pop.start();
    }
  }

  private showButton(): void {
    tween(this.buttonSure.node).to(0.3, { opacity: 255 }).start();
  }

  onTouchButtonSure(): void {
    // A button that is still invisible must not turn the page or close the dialog.
    if (this.bClosing || this.buttonSure.node.opacity === 0) return;
    if (this.shownAmount < this.context.itemInfos.length) {
      this.showPage();
      return;
    }
    this.closeDialog();
    this.context.callback?.();
  }
}
