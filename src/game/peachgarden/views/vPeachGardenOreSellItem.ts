/*
 * Writes one line of the bill, looking up the price by type and purity just as the sale did.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { OreType } from './vPeachGardenOrePurifyDialog';
import type prefab from './vPeachGardenOreSellItem.prefab';

export class vPeachGardenOreSellItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ oreType, pureness, weight }: OreType): void {
    const price = game.mgrPeachGarden.getOreTypePriceConfig(oreType, pureness);
    show(this.spriteIcon, cfg.get_peach_garden_ore_type_db(oreType)!.icon);
    // Rounded down for display only; the price above was found with the full value.
    this.labelPureness.string = `${Math.floor(pureness)}%`;
    this.labelWeight.string = game.mgrPeachGarden.handleOreWeight(weight);
    this.labelPrice.string = `${formatNumToStr(price)}/kg`;
    // Each line is cut to two decimals by itself, so lines may add up to less than the total:
    // twice 1.236 shows as 1.23 and 1.23, while the total is 2.47.
    this.labelTotal.string = formatNumToStr(Math.floor(exact(price * weight * 100)) / 100);
  }
}
