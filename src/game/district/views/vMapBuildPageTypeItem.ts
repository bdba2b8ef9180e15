import { cfg } from '@/cfg';
import { PAGE } from '@/world/building/BuildScene';
import { PageTypeCell } from '@/world/building/pageCells';

/** A tab for one kind of shops or ornaments. */
export class vMapBuildPageTypeItem extends PageTypeCell {
  protected override nameOf(type: number, page: number): string | undefined {
    return (page === PAGE.build ? cfg.get_build_map_build_type_name_db(type) : cfg.get_build_map_decorate_type_name_db(type))?.name;
  }
}
