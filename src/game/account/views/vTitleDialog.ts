/*
 * Keeps the choice in `chosen` while the dialog is open and hands it to `mgrRank` when the player
 * confirms, so a tap on a title alone stores nothing.
 */
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { dialog } from '@/zvframework/view/view';
import type { RankTitleRow } from '../rows';
import { allTitles, isOwned } from '../titles';
import type prefab from './vTitleDialog.prefab';
import type { vTitleItem } from './vTitleItem';

/** Lets the player choose which season title to wear, or take it off. */
export class vTitleDialog extends dialog<typeof prefab>() {
  private chosen = game.mgrRank.getTitleId();
  private titles!: ReuseList<RankTitleRow, vTitleItem>;

  override onResourceLoaded(): void {
    // The mark is worked out whenever a cell is filled, from the value of `chosen` at that moment.
    this.titles = this.nodeList.setCells('vTitleItem', (cell: vTitleItem, title: RankTitleRow) =>
      cell.fillData(title, title.id === this.chosen, () => this.choose(title.id)),
    );
    this.titles.setDatas(allTitles());
  }
  private choose(itemId: number): void {
    if (!isOwned(itemId)) {
      game.mgrTip.showMsgTip('还没拿到这个称号');
      return;
    }
    // A second tap on the chosen title takes it off, for which 0 is stored.
    this.chosen = this.chosen === itemId ? 0 : itemId;
    // Fills the list again, because both the old and the new choice need their marks changed.
    this.titles.setDatas(allTitles());
  }
  onTouchButtonSure(): void {
    if (this.bClosing) return;
    game.mgrRank.setTitleId(this.chosen);
    this.closeDialog();
  }
}
