import { cfg } from '@/cfg';
import { picture, show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vTravelerMainPriceItem.prefab';

/** Two and three arrows begin at these parts of the way from the least to the most that a place pays. */
const STEPS = [0.4, 0.75] as const;

/** A kind of goods that somebody is said to want, and how badly. */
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
