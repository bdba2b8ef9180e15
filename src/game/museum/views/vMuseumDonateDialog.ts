/*
 * Lists the relics in the bag, shows the clicked one in detail, and donates one piece or all
 * pieces of it. The id of the selected relic drives both the mark in the grid and the panel, and 0
 * means that nothing is selected. The grid is rebuilt only when a kind is used up; otherwise its
 * visible cells are just redrawn.
 */
import { cfg } from '@/cfg';
import { padded } from '@/kit/list';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { vMuseumDonate } from './vMuseumDonate';
import type prefab from './vMuseumDonateDialog.prefab';

/** Places that are always shown: four rows. */
const CELLS = 16;

/** Donates relics from the bag to the hall. */
export class vMuseumDonateDialog extends dialog<typeof prefab>() {
  private _curItemId = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.nodeList.setCells('vMuseumDonate', (cell: vMuseumDonate, itemId: number) => {
      cell.context.fOnClick = (clicked) => this.onClickItem(clicked);
      cell.fillData(itemId, this._curItemId);
    });
    this.fillGrid();
  }
  private fillGrid(): void {
    const held = Object.values(cfg.get_museum_relic_db_map())
      .map(({ id }) => id)
      .filter((id) => game.mgrBag.getItemAmount(id) > 0);
    this.nodeEmpty.active = held.length === 0;
    // An empty bag gives an empty list instead of 16 blank slots, which would lie under the
    // nodeEmpty message.
    this.nodeList.setDatas(held.length > 0 ? padded(held, CELLS, 0) : []);
    this.refreshItem();
  }
  private refreshItem(): void {
    const row = cfg.get_museum_relic_db(this._curItemId);
    this.nodeItem.active = row !== undefined;
    this.nodeNothing.active = row === undefined;
    if (!row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row.name;
    this.labelPrice.string = String(row.donateProfit);
    this.labelDesc.string = row.desc;
  }
  private onClickItem(itemId: number): void {
    // Skips the filler slots, whose id is 0, and the relic already selected.
    if (!itemId || itemId === this._curItemId) return;
    this._curItemId = itemId;
    this.nodeList.refreshActiveCells();
    this.refreshItem();
  }

  private donate(count: number): void {
    const { mgrBag, mgrMuseum } = game;
    const itemId = this._curItemId;
    // Read before donating, because afterwards the count would include the pieces just given.
    const bNew = mgrMuseum.getDonateRelicCount(itemId) === 0;
    if (mgrBag.getItemAmount(itemId) <= 0 || !mgrMuseum.doDonateRelic(itemId, count, true)) return;
    // While pieces remain, the selection stays and only the amounts change: with 3 held, giving
    // one redraws the cell as x2 and the keeper says nothing.
    if (mgrBag.getItemAmount(itemId) > 0) {
      this.nodeList.refreshActiveCells();
      return;
    }
    // Cleared before fillGrid, which ends in refreshItem and so returns the panel to nodeNothing.
    this._curItemId = 0;
    this.fillGrid();
    this.keeper.say(bNew ? '台子擦好了，这就请它上去。去展厅看看它。' : '它有伴儿了。', 'happy');
  }
  onTouchButtonOne(): void {
    if (this._curItemId) this.donate(1);
  }
  onTouchButtonAll(): void {
    if (this._curItemId) this.donate(game.mgrBag.getItemAmount(this._curItemId));
  }
}
