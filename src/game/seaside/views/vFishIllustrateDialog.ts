/*
 * Fills the fish book and keeps its two pages in step. A click on a cell goes to `select`, which
 * stores the fish, refreshes the cells and rewrites the right page.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { FishRow } from '../rows';
import type prefab from './vFishIllustrateDialog.prefab';
import type { vIlluFishItem } from './vIlluFishItem';

const UNKNOWN = { name: '????', desc: '?'.repeat(25), habit: '?'.repeat(23) } as const;

/** The book of all fish. One that the player has never caught is a blank page. */
export class vFishIllustrateDialog extends dialog<typeof prefab>() {
  private selected = 0;

  override onResourceLoaded(): void {
    const fish = Object.values(cfg.get_fish_db_map()).filter(({ bFish }) => bFish);
    this.nodeList
      .setCells<FishRow, vIlluFishItem>('vIlluFishItem', (item, { id }) => {
        item.fOnClick = () => this.select(id);
        item.fillData(id, this.selected);
      })
      .setDatas(fish);
    // Opens at the first unlocked fish, or else at the first fish. An empty list gives 0.
    this.select((fish.find(({ id }) => game.mgrFishing.isFishUnlocked(id)) ?? fish[0])?.id ?? 0);
  }

  private select(fishId: number): void {
    // Must be set before the refresh, because the cells are filled with `selected`.
    this.selected = fishId;
    this.nodeList.refreshActiveCells();
    const bKnown = game.mgrFishing.isFishUnlocked(fishId);
    const row = cfg.get_fish_db(fishId);
    // A fish still locked and an id without a row both end up as the blank page.
    const { name, desc, habit } = (bKnown && row) || UNKNOWN;
    this.labelName.string = name;
    this.labelDesc.string = desc;
    this.labelHabit.string = habit;
    show(this.spriteFish, bKnown && row ? row.icon : 'icon/locked');
  }
}
