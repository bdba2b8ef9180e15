import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmWorkerDetailHeadListItem.prefab';

interface Context {
  fOnClick(wardenId: number): void;
  isPitch(wardenId: number): boolean;
}

/** A neighbour who can be asked to become warden. */
export class vFarmWorkerDetailHeadListItem extends view<typeof prefab, Context>() {
  private wardenId = 0;

  @requireResourceLoaded
  fillData(wardenId: number): void {
    this.wardenId = wardenId;
    const row = cfg.get_farm_warden_db(wardenId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.headIcon);
    this.labelName.string = row.name;
    this.nodeTouch.active = this.context.isPitch(wardenId);
  }
  onTouchButtonHead(): void {
    this.context.fOnClick(this.wardenId);
  }
}
