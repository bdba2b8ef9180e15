import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { Gift } from '../letter';
import { thingOf } from '../slots';
import type prefab from './vPostboxCompensateItem.prefab';

export class vPostboxCompensateItem extends view<typeof prefab, { fOnDelete?(): void }>() {
  @requireResourceLoaded
  fillData([id, count]: Gift): void {
    const thing = thingOf(id);
    if (thing) this.spriteIcon.loadSpriteFrameAdaptDouble(thing.icon);
    this.labelName.string = `${thing?.name ?? ''}x${count}`;
  }
  onTouchButtonDelete(): void {
    this.context.fOnDelete?.();
  }
}
