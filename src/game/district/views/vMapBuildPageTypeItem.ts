import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { color } from '@/kit/style';
import { PAGE } from '@/world/building/BuildScene';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMapBuildPageTypeItem.prefab';

/** One kind of things in the strip beside the drawer; 0 is all of them. */
export class vMapBuildPageTypeItem extends view<typeof prefab, { fOnClick?(type: number): void }>() {
  private type = 0;

  @requireResourceLoaded
  fillData(type: number, chosen: number, page: number): void {
    this.type = type;
    const row = page === PAGE.build ? cfg.get_build_map_build_type_name_db(type) : cfg.get_build_map_decorate_type_name_db(type);
    this.labelName.string = row?.name ?? '全部';
    this.labelName.node.color = type === chosen ? color.white : color.ink;
    this.nodeSelect.active = type === chosen;
    this.nodeIdle.active = type !== chosen;
  }
  onTouchButtonItem(touch: Touch): void {
    if (touch.isClick()) this.context.fOnClick?.(this.type);
  }
}
