import { cfg } from '@/cfg';
import { PageTypeCell } from '@/world/building/pageCells';
import { MANOR_BUILD_TYPE } from '../rows';

/** A button of the drawer, for a type of buildings, decorations or cottages. */
export class vManorBuildPageTypeItem extends PageTypeCell {
  protected override nameOf(type: number, page: number): string | undefined {
    if (page === MANOR_BUILD_TYPE.house) return cfg.get_manor_house_type_db(type)?.name;
    return (page === MANOR_BUILD_TYPE.build ? cfg.get_manor_building_type_db(type) : cfg.get_manor_decorate_type_db(type))?.name;
  }
}
