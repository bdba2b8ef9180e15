/*
 * Runs the workshop window, whose state is the open type and the picked item. Choosing a tab loads
 * the unlocked items of its type and picks the first, and picking an item redraws the highlight
 * and the details. Making the item goes through game.mgrHouseManor, and on success the details are
 * read again. The cell makers must be set before the first type is chosen, because that choice
 * fills the lists.
 */
import { cfg } from '@/cfg';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { Cost } from '../rows';
import type { vManorCoreBuildingItem } from './vManorCoreBuildingItem';
import type { vManorCoreCostItem } from './vManorCoreCostItem';
import type prefab from './vManorCoreDialog.prefab';

const types = [1, 2, 3, 4] as const;
/**
 * A limitNum of this value means that there is no limit.
 */
const ANY = -1;

/** The comfort that a thing brings. */
const comfortOf = (itemId: number): number =>
  [cfg.get_manor_building_db(itemId), cfg.get_manor_decorate_db(itemId), cfg.get_furniture_db(itemId), cfg.get_manor_house_db(itemId)].find(Boolean)
    ?.prosperous ?? 0;

/** The workshop, which makes things for the land from materials. */
export class vManorCoreDialog extends dialog<typeof prefab>() {
  /**
   * Zero means that nothing is picked yet; the same start in selectTypeId lets the first
   * selectType(1) pass its check for a repeat.
   */
  selectItemId = 0;
  selectTypeId = 0;

  override onResourceLoaded(): void {
    this.nodeListBuilding.setCells('vManorCoreBuildingItem', (cell: vManorCoreBuildingItem, itemId: number) => {
      cell.context.fOnClick = (id) => this.onClickItem(id);
      // The selected id is read at the time of drawing, so refreshActiveCells can move the
      // highlight without new data.
      cell.fillData(itemId, this.selectItemId);
    });
    this.nodeListMaterial.setCells('vManorCoreCostItem', (cell: vManorCoreCostItem, [itemId, amount]: Cost) => cell.fillData(itemId, amount));
    this.labelCoreNum.string = String(game.mgrHouseManor.getHaveCoreIds().length);
    this.selectType(1);
  }
  selectType(type: number): void {
    if (type === this.selectTypeId) return;
    this.selectTypeId = type;
    const ids = game.mgrHouseManor.getUnlokedCoreBuildingItemIds(type);
    this.nodeInfo.active = ids.length > 0;
    if (ids.length > 0) {
      this.nodeListBuilding.setDatas(ids);
      this.nodeListBuilding.jumpToHead();
      this.onClickItem(ids[0]!);
    }
    this.refreshTypeBtns();
    this.labelMore.string = this.tellMore(ids);
  }
  /** Names a missing core, and the things that it would unlock on this page. */
  private tellMore(ids: readonly number[]): string {
    const closed = Object.values(cfg.get_manor_core_technology_item_db_map()).filter(
      ({ id, type }) => type === this.selectTypeId && !ids.includes(id),
    );
    // The first locked thing decides which core is named. With locked things that need cores 3, 3
    // and 5, core 3 is named with the first two. With none locked, id 0 is looked up, and when no
    // core has it the page counts as complete.
    const core = cfg.get_manor_core_db(closed[0]?.coreId ?? 0);
    if (!core) return '这一页全会了。手艺人可以歇口气。';
    // An empty array in flatMap drops the entry, so a thing without a template leaves no gap
    // between the names.
    const names = closed.flatMap(({ id, coreId }) => (coreId === core.id ? (cfg.get_item_template_db(id)?.name ?? []) : []));
    return `有了${core.name}，还会做${names.join('、')}`;
  }
  refreshTypeBtns(): void {
    for (const type of types) this[`nodeActive${type}`].active = type === this.selectTypeId;
  }
  onClickItem(itemId: number): void {
    if (itemId === this.selectItemId) return;
    this.selectItemId = itemId;
    this.nodeListBuilding.refreshActiveCells();
    this.refreshItemInfo();
  }
  refreshItemInfo(): void {
    const { makeCost, limitNum } = cfg.get_manor_core_technology_item_db(this.selectItemId)!;
    const { name, icon, desc } = cfg.get_item_template_db(this.selectItemId)!;
    this.spriteIcon.loadSpriteFrameAndKeepSize(icon);
    this.labelComfort.string = String(comfortOf(this.selectItemId));
    this.labelDesc.string = desc;
    this.labelName.string = name;
    this.labelHaveNum.string = limitNum === ANY ? '' : String(Math.floor(game.mgrItems.getItemAmountIncludeWarehouse(this.selectItemId)));
    this.labelLimitNum.string = limitNum === ANY ? '∞' : `/${limitNum}`;
    this.nodeListMaterial.setDatas([...makeCost]);
    lookLike(this.buttonMake, game.mgrHouseManor.canMakeCoreBuilding(this.selectItemId) ? 'main' : 'off');
  }

  onTouchButtonType1(): void {
    this.selectType(1);
  }
  onTouchButtonType2(): void {
    this.selectType(2);
  }
  onTouchButtonType3(): void {
    this.selectType(3);
  }
  onTouchButtonType4(): void {
    this.selectType(4);
  }
  onTouchButtonCore(): void {
    game.mgrDirector.openDialog('vManorCoreItemDialog');
  }
  onTouchButtonMake(): void {
    if (this.bClosing) return;
    if (!this.selectItemId) game.mgrTip.showMsgTip('先选择要制作的建筑！');
    else if (game.mgrHouseManor.tryMakeCoreBuilding(this.selectItemId)) {
      this.keeper.say('成了。摸着还热。', 'smile');
      // The making has changed the amounts, so the counts, costs and button look are read again;
      // onClickItem would return early for the same item.
      this.refreshItemInfo();
    }
  }
}
