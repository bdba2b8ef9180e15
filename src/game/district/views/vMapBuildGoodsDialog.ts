import { cfg } from '@/cfg';
import { purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { BuildMapCommodityRow } from '../rows';
import type prefab from './vMapBuildGoodsDialog.prefab';
import type { vMapBuildGoodsItem } from './vMapBuildGoodsItem';
import type { vMapBuildGoodsTypeItem } from './vMapBuildGoodsTypeItem';

/** Shows the shelves of a shop, from which the player orders goods. */
export class vMapBuildGoodsDialog extends dialog<typeof prefab, { uid: number }>() {
  /** The level whose goods are shown; 0 for all. */
  private level = 0;
  private rows: BuildMapCommodityRow[] = [];

  override onResourceLoaded(): void {
    const { uid } = this.context;
    const info = game.mgrMapBuild.getBuildInfo(uid);
    if (!info) return;
    const row = game.mgrMapBuild.getBuildDbData(info.buildId, info.lv)!;
    this.rows = Object.values(cfg.get_build_map_commodity_db_map()).filter(({ buildId }) => buildId === info.buildId);
    this.labelTitle.string = row.name;
    this.spriteName.loadSpriteFrameAdaptDouble(row.supplyName);
    this.labelLv.string = `Lv.${info.lv}`;
    this.nodeListType.setCells('vMapBuildGoodsTypeItem', (cell: vMapBuildGoodsTypeItem, level: number) => {
      cell.fOnClick = (chosen) => this.choose(chosen);
      cell.fillData(level, this.level);
    });
    this.nodeListGoods.setCells('vMapBuildGoodsItem', (cell: vMapBuildGoodsItem, goodsId: number) => {
      cell.context.fOnClick = (id) => this.supply(id);
      cell.fillData(goodsId, uid);
    });
    this.nodeListType.setDatas([...new Set([0, ...this.rows.map(({ level }) => level)])]);
    this.showGoods();
    this.refreshLabels();
  }
  private choose(level: number): void {
    if (level === this.level) return;
    this.level = level;
    this.nodeListType.refreshActiveCells();
    this.showGoods();
  }
  private showGoods(): void {
    this.nodeListGoods.setDatas(this.rows.filter(({ level }) => !this.level || level === this.level).map(({ id }) => id));
  }
  private refreshLabels(): void {
    const { uid } = this.context;
    const [units, capacity] = game.mgrMapBuild.getBuildAllGoodsCount(uid);
    this.labelCountCurAndMax.string = `当前货架补货上限：${units}/${capacity}`;
    this.labelFlow.string = String(Math.floor(game.mgrMapBuild.getBuildFlow(uid)));
    this.labelGold.string = purseText();
  }

  private supply(goodsId: number): void {
    const { uid } = this.context;
    const [units, capacity] = game.mgrMapBuild.getBuildAllGoodsCount(uid);
    if (units >= capacity) {
      game.mgrTip.showMsgTip('货架已满');
      return;
    }
    const fOnSupply = () => {
      if (!this.isValid) return;
      this.nodeListGoods.refreshActiveCells();
      this.refreshLabels();
    };
    game.mgrDirector.openDialog('vMapBuildGoodsSupplyDialog', { uid, goodsId, fOnSupply });
  }
}
