import { cfg } from '@/cfg';
import { PageThingCell } from '@/world/building/pageCells';
import { game } from '@/zvframework/game';

/** A building or a decoration in the drawer, with the number left in the bag. */
export class vManorBuildPageItem extends PageThingCell {
  protected override lookOf(id: number): { name: string; icon: string } {
    return cfg.get_item_template_db(id)!;
  }
  protected override amountOf(id: number): number {
    return game.mgrBag.getItemAmount(id);
  }
  protected override isNew(id: number): boolean {
    return cfg.get_manor_building_db(id) !== undefined && game.mgrHouseManor.isBuildNeedTipTag(id);
  }
}
