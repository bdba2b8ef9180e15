import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMapBuildLevelItem.prefab';

/** A level of a shop, or an ornament: picture, prosperity and price. */
export class vMapBuildLevelItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(picture: string, name: string, worth: string, cost: number): void {
    this.spriteIcon.loadSpriteFrameAndKeepSize(picture);
    this.labelName.string = name;
    this.labelWorth.string = worth;
    this.labelCost.string = formatNumToStr(cost);
    this.nodeCost.active = cost > 0;
  }
}
