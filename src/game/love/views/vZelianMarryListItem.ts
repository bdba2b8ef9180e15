import { Condition } from '@/world/condition/Condition';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { LoveMarryListRow } from '../rows';
import type prefab from './vZelianMarryListItem.prefab';

/** An entry of the list, ticked or not. */
export class vZelianMarryListItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ id, desc, condition }: LoveMarryListRow): void {
    const bDone = Condition.holds(condition, `love_marry_list_db ${id}`);
    this.nodeDone.active = bDone;
    this.nodeOpen.active = !bDone;
    this.labelDesc.string = desc;
  }
}
