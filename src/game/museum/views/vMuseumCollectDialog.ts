/*
 * Shows one collection at a time, and one of its donated relics in detail. A click on a collection
 * goes through showCollection, which picks the first donated relic and then updates the detail and
 * the rewards; a click on a relic goes only through showRelic. The two current ids are shared with
 * the cells, which compare themselves with these ids whenever they are drawn. An id must therefore
 * be stored before its list is refreshed.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { vMuseumCollect1 } from './vMuseumCollect1';
import type { vMuseumCollect2 } from './vMuseumCollect2';
import type { vMuseumCollect3 } from './vMuseumCollect3';
import type prefab from './vMuseumCollectDialog.prefab';

/** The collections in the hall, with their rewards. */
export class vMuseumCollectDialog extends dialog<typeof prefab>() {
  private _curCollectType = 0;
  private _curRelicId = 0;

  override onResourceLoaded(): void {
    this.nodeDetail.active = false;
    this.nodeListChoose.setCells('vMuseumCollect3', (cell: vMuseumCollect3, id: number) => {
      cell.context.fOnClick = (clicked) => this.showCollection(clicked);
      cell.fillData(id, this._curCollectType);
    });
    this.nodeListRelic.setCells('vMuseumCollect1', (cell: vMuseumCollect1, id: number) => {
      cell.context.fOnClick = (clicked) => this.showRelic(clicked);
      cell.fillData(id, this._curRelicId);
    });
    this.nodeListReward.setCells('vMuseumCollect2', (cell: vMuseumCollect2, reward: readonly [number, number]) => cell.fillData(reward));
    const ids = Object.values(cfg.get_museum_relic_collect_db_map()).map(({ id }) => id);
    this.nodeListChoose.setDatas(ids);
    // Forced, so that the check for an unchanged id cannot skip the first fill.
    this.showCollection(ids[0]!, true);
  }

  private showCollection(collectId: number, bForced = false): void {
    if (collectId === this._curCollectType && !bForced) return;
    this._curCollectType = collectId;
    // Redraws the visible cells to move the selection mark; it needs the id stored just above.
    this.nodeListChoose.refreshActiveCells();
    const row = cfg.get_museum_relic_collect_db(collectId)!;
    this.labelCollect.string = row.name;
    this.labelDesc.string = row.desc;
    const [, total] = game.mgrMuseum.getCollectProgress(collectId);
    // Relics not yet donated are left out, so a collection can have an empty list here.
    const relics = Object.values(cfg.get_museum_relic_db_map()).filter(
      ({ type, id }) => type === collectId && game.mgrMuseum.getDonateRelicCount(id) > 0,
    );
    this.nodeTypeHave.active = total > 0;
    this.nodeTypeNo.active = total <= 0;
    // Set before setDatas so that the new cells already know which of them is selected; 0 stands
    // for no relic.
    this._curRelicId = relics[0]?.id ?? 0;
    this.nodeListRelic.setDatas(relics.map(({ id }) => id));
    this.nodeListReward.setDatas(total > 0 ? row.rewards : []);
    this.showRelic(this._curRelicId);
    this.refreshReward();
  }
  private refreshReward(): void {
    const { mgrMuseum } = game;
    // A total of 0 hides all three states below. With a total above 0, a reward that is neither
    // ready nor taken leaves buttonToCollect, for example at 2 of 5.
    const [collected, total] = mgrMuseum.getCollectProgress(this._curCollectType);
    const bTaken = mgrMuseum.getCollectsTaked(this._curCollectType);
    const bReady = mgrMuseum.isCanTakeCollectReward(this._curCollectType);
    this.labelNum.string = String(collected);
    this.labelNumMax.string = `/${total}`;
    this.buttonReceive.node.active = total > 0 && bReady;
    this.nodeTaked.active = total > 0 && bTaken;
    this.buttonToCollect.node.active = total > 0 && !bReady && !bTaken;
  }
  private showRelic(relicId: number): void {
    const row = cfg.get_museum_relic_db(relicId);
    // An id without a row, as when nothing is donated, hides the detail and leaves the current id
    // alone.
    this.nodeRelic.active = row !== undefined;
    if (!row) return;
    this._curRelicId = relicId;
    this.nodeListRelic.refreshActiveCells();
    this.spriteRelic.loadSpriteFrameAdaptDouble(row.icon);
    this.labelNameRelic.string = row.name;
    this.labelDescRelic.string = row.desc;
  }

  onTouchButtonReceive(): void {
    // Taking a reward changes neither the collection nor the relic on show, so only the reward
    // part is redrawn.
    if (game.mgrMuseum.tryTakeCollectReward(this._curCollectType)) this.refreshReward();
  }
  onTouchButtonToCollect(): void {
    // A second press while the dialog is already closing does nothing.
    if (!this.bClosing) this.closeDialog();
  }
}
