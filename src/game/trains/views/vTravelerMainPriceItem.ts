import { cfg } from '@/cfg';
import { picture, show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTravelerMainPriceItem.prefab';

/** Shares of the range from a place's smallest to its largest price rise. From the first on there are two arrows, from the second on three. */
const STEPS = [0.4, 0.75] as const;

/** A kind of goods that a place is said to want, with arrows for how much more it pays. */
export class vTravelerMainPriceItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData([goodsType, percent]: readonly [number, number], place: number): void {
    show(this.spriteIcon, cfg.get_traveler_goods_type_db(goodsType)!.icon);
    const [least, most] = cfg.get_traveler_place_db(place)?.price ?? [0, 1];
    const part = (percent - least) / Math.max(1, most - least);
    const arrows = 1 + STEPS.filter((step) => part >= step).length;
    this.nodeLevel.removeAllChildren();
    for (let i = 0; i < arrows; i++) {
      const arrow = this.nodeLevel.addChild(picture(`game/trains/${arrows === 3 ? 'upFar' : 'up'}`));
      arrow.x = (i - (arrows - 1) / 2) * 16;
    }
  }
}
