import { cfg } from '@/cfg';
import { PAGE } from '@/world/building/BuildScene';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { Cost } from '../rows';
import type prefab from './vMapBuildBuildDetail.prefab';
import type { vMapBuildBuildDetailItem } from './vMapBuildBuildDetailItem';

/** Describes a shop or ornament of the drawer, and the materials that it needs. */
export class vMapBuildBuildDetail extends view<typeof prefab>() {
  type = 0;
  itemId = 0;

  override onResourceLoaded(): void {
    (this.listNeed as ReuseList).setCells('vMapBuildBuildDetailItem', (cell: vMapBuildBuildDetailItem, [itemId, amount]: Cost) => {
      cell.context.fOnClick = (id) => this.onClickItem(id);
      cell.fillData(itemId, amount);
    });
  }
  @requireResourceLoaded
  fillData(page: number, id: number): void {
    this.nodeDesc.active = false;
    this.type = page;
    this.itemId = id;
    const { mgrMapBuild } = game;
    if (page === PAGE.build) {
      const row = mgrMapBuild.getBuildDbData(id)!;
      this.tell(row, cfg.get_build_map_build_type_name_db(row.theme)?.name, row.description, row.materialItems);
    } else {
      const row = mgrMapBuild.getDecorateDbData(id)!;
      this.tell(row, cfg.get_build_map_decorate_type_name_db(row.type)?.name, row.des, [[id, 1]]);
    }
  }
  private tell(
    { name, icon, prosperous }: { name: string; icon: string; prosperous: number },
    kind = '',
    says: string,
    needs: readonly Cost[],
  ): void {
    this.labelProsperity.string = String(prosperous);
    this.spriteIcon.loadSpriteFrameAndKeepSize(icon);
    this.labelTheme.string = `类型：${kind}`;
    this.labelName.string = name;
    this.labelDesc.string = says;
    this.listNeed.setDatas(needs);
  }

  onClickItem(itemId: number): void {
    const row = cfg.get_item_template_db(itemId)!;
    this.nodeDesc.active = true;
    this.labelItemName.string = row.name;
    this.spriteItemIcon.loadSpriteFrameAndKeepSize(row.icon);
    this.richTextAccess.string = `获取途径： <color=#094f77>${row.access}</color>`;
    this.richTextDesc.string = `物品说明：<color=#094f77>${row.desc}</color>`;
  }
  onTouchButtonClose(): void {
    this.active = false;
  }
  onTouchButtonDetail(): void {
    game.mgrDirector.openDialog('vMapBuildBuildDetailDialog', { type: this.type, itemId: this.itemId });
  }
}
