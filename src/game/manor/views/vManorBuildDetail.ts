/*
 * Fills the card from one of two tables, chosen by the page, and brings both kinds of rows to the
 * same labels through `tell`.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { MANOR_BUILD_TYPE } from '../rows';
import type prefab from './vManorBuildDetail.prefab';

/** The description of a thing for the land. */
export class vManorBuildDetail extends view<typeof prefab>() {
  type = 0;
  itemId = 0;

  @requireResourceLoaded
  fillData(page: number, id: number): void {
    this.type = page;
    this.itemId = id;
    // Ids are looked up only in the table of their page. A cottage page or an unknown id finds
    // neither row, and the card keeps its former texts.
    const building = page === MANOR_BUILD_TYPE.build ? cfg.get_manor_building_db(id) : undefined;
    const ornament = page === MANOR_BUILD_TYPE.decorate ? game.mgrHouseManor.getDecorateDbData(id) : undefined;
    if (building) this.tell(building, cfg.get_manor_building_type_db(building.theme)?.name, building.desc);
    else if (ornament) this.tell(ornament, cfg.get_manor_decorate_type_db(ornament.type)?.name, ornament.des);
  }
  /**
   * A type without a row gives an empty kind, so only the prefix is shown.
   */
  private tell({ name, icon, prosperous }: { name: string; icon: string; prosperous: number }, kind = '', says: string): void {
    this.labelProsperity.string = String(prosperous);
    this.spriteIcon.loadSpriteFrameAndKeepSize(icon);
    this.labelTheme.string = `类型：${kind}`;
    this.labelName.string = name;
    this.labelDesc.string = says;
  }
  onTouchButtonClose(): void {
    // Only hides the card; `fillData` does not switch it on again.
    this.active = false;
  }
}
