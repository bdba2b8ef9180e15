import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vBagAllltemAttriItem.prefab';

export const subTypeName = (subType: number): string => cfg.get_item_subtype_db(subType)?.name ?? '全部道具';

/** A group of items within a shelf; 0 stands for all groups. */
export class vBagAllltemAttriItem extends view<typeof prefab>() {
  fOnClick: ((subType: number) => void) | null = null;
  private subType = 0;
  private bEnabled = false;

  @requireResourceLoaded
  fillData(subType: number, bEnabled: boolean): void {
    this.subType = subType;
    this.bEnabled = bEnabled;
    this.labelName.string = subTypeName(subType);
    this.labelName.node.color = bEnabled ? color.ink : color.white;
    this.nodeActive.active = !bEnabled;
  }

  onTouchNodeTouch(): void {
    if (this.bEnabled) this.fOnClick?.(this.subType);
  }
}
